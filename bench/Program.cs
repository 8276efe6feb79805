using System.Reflection;
using Mirelo.Bench;
using Mirelo.Content;

var verbs = MarkedMethods.Find<VerbAttribute>(Assembly.GetExecutingAssembly()).OrderBy(verb => verb.Mark.Name, StringComparer.Ordinal).ToList();
var chosen = verbs.Find(verb => verb.Mark.Name == args.FirstOrDefault());
if (chosen.Method == null)
{
    Console.WriteLine("The workbench. Usage: dotnet run -c Release --project bench -- VERB [ARGUMENTS]");
    foreach (var (_, mark) in verbs)
        Console.WriteLine($"  {mark.Name,-12} {mark.Help}");
    return args.Length == 0 ? 0 : 1;
}
LogConsole.Open(withInfo: false);
App.UseContent(ContentAssembly.Assembly);
// What players get, however it was built: the journey's player would open the developers' menu and get stuck in it.
App.IsDevelopmentBuild = false;
if (!chosen.Mark.PlaysTutorial)
    Resources.Register("Settings/Tutorial", () => new Mirelo.TutorialDatabase());
chosen.Method.CreateDelegate<Action<string[]>>()(args[1..]);
return Environment.ExitCode;
