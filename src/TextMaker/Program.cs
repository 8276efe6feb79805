using Mirelo.Texts;

// Called by the build: TEXTS-FOLDER LANGUAGES-FILE OUTPUT-FOLDER. Faults come out as the compiler's do, and fail the build.
var table = TextTable.Read(args[0], args[1]);
foreach (var fault in table.Faults)
    Console.WriteLine(fault);
if (table.Faults.Count > 0)
    return 1;
table.Write(args[2]);
return 0;
