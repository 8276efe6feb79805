using Mirelo.Texts;

// Called by the build: TEXTS-FOLDER OUTPUT-FOLDER. Faults come out as the compiler's do, and fail the build.
var table = TextTable.Read(args[0]);
foreach (var fault in table.Faults)
    Console.WriteLine(fault);
if (table.Faults.Count > 0)
    return 1;
table.Write(args[1]);
return 0;
