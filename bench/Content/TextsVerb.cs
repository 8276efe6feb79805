/*
 * Compares the table of texts with its languages and with the code that asks for texts. Run prints
 * the table's faults first and then, by its argument, the unused texts, the missing ones of a
 * language, or the counts of both. The exit code becomes 1 when the table has faults or a language
 * lacks a text; unused texts don't change it.
 */
using Mirelo.Content;
using Mirelo.Texts;

namespace Mirelo.Bench;

/// <summary>What is left to translate, and what could go.</summary>
internal static class TextsVerb
{
    /// <summary>
    /// Relative, like the paths in Sources, so the verb must run from the folder that holds src.
    /// </summary>
    private const string Folder = "src/Content/Texts";
    private const string LanguagesFile = "src/Content/Resources/Localization/Languages.txt";

    [Verb("texts", "[LANGUAGE|unused]: counts the texts that wait for their translation and those that nothing asks for, or lists them; those of a language are ready to be filled in")]
    public static void Run(string[] arguments)
    {
        var table = TextTable.Read(Folder, LanguagesFile);
        foreach (var fault in table.Faults)
            Console.WriteLine(fault);

        // The configuration is read from its written file, so identifiers changed in its source
        // only count after config --write.
        var unused = table.Unused(Sources());
        var chosen = arguments.FirstOrDefault() ?? "";
        if (chosen == "unused")
            Print(unused);
        else if (table.Languages.Contains(chosen))
            Print(table.Missing(chosen));
        else
        {
            foreach (var language in table.Languages)
                Console.WriteLine($"{language,-24}{table.Missing(language).Count(),5} missing");
            Console.WriteLine($"{"All",-24}{unused.Count,5} unused");
        }

        if (table.Faults.Count > 0 || table.Languages.Any(language => table.Missing(language).Any()))
            Environment.ExitCode = 1;
    }

    /// <summary>All code, and the configuration in place of what it is made by, so that its identifiers are whole.</summary>
    private static IEnumerable<string> Sources() =>
        Directory.EnumerateFiles("src", "*.cs", SearchOption.AllDirectories)
            .Where(file => !file.StartsWith(Path.Join("src", "Content", "Config", ""), StringComparison.Ordinal))
            .Append(GameConfigFile.Path).Select(File.ReadAllText);

    private static void Print(IEnumerable<string> lines)
    {
        foreach (var line in lines)
            Console.WriteLine(line);
    }
}
