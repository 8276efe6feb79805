using Mirelo.Texts;

namespace Mirelo.Bench;

/// <summary>What is left to translate.</summary>
internal static class TextsVerb
{
    private const string Folder = "src/Content/Texts";
    private const string LanguagesFile = "src/Content/Resources/Localization/Languages.txt";

    [Verb("texts", "[LANGUAGE]: counts the texts that wait for their translation, or lists those of one language, ready to be filled in")]
    public static void Run(string[] arguments)
    {
        var table = TextTable.Read(Folder, LanguagesFile);
        foreach (var fault in table.Faults)
            Console.WriteLine(fault);
        var chosen = table.Languages.Where(language => language == arguments.FirstOrDefault()).ToList();
        foreach (var line in chosen.SelectMany(table.Missing))
            Console.WriteLine(line);
        if (chosen.Count == 0)
            foreach (var language in table.Languages)
                Console.WriteLine($"{language,-24}{table.Missing(language).Count(),5} missing");
        if (table.Faults.Count > 0 || table.Languages.Any(language => table.Missing(language).Any()))
            Environment.ExitCode = 1;
    }
}
