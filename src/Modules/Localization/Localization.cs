using System.Text.Json;
using Engine;

namespace QModules.Localization;

/// <summary>
/// Gives every text by its identifier, in the language that the player chose or that his device speaks. A text may hold
/// variables, written %NAME%.
/// </summary>
public static class Localization
{
    private const string DefaultLanguage = "English";

    private static readonly AppWide<State> s_state = new(Begin);

    /// <summary>Raised after another language was loaded.</summary>
    public static event Action? onLanguageChanged
    {
        add => s_state.Value.LanguageChanged += value;
        remove => s_state.Value.LanguageChanged -= value;
    }

    /// <summary>All that can be chosen, in the order in which the settings offer them.</summary>
    public static IReadOnlyList<Language> languages => s_state.Value.Languages;

    public static Language language => s_state.Value.Translator.language;

    /// <summary>The first use loads everything; this one does it at a chosen moment.</summary>
    public static void Initialize() => _ = s_state.Value;

    /// <summary>An identifier that is not known stands for itself, and so does the name of a variable without a value.</summary>
    public static string GetTranslation(string identifier) => s_state.Value.Translator.Translate(identifier);

    public static string GetSource(string identifier) => s_state.Value.Translator.GetSource(identifier);

    public static void SetVariable(string? name, string? value)
    {
        if (s_state.Value.Translator.SetVariable(name, value))
            Engine.Translation.Changed();
    }

    /// <summary>Calls back at once, and whenever the text changes: with the language, or with a variable in it.</summary>
    public static void StartListeningForChanges(string identifier, Action<string> callback) =>
        s_state.Value.Translator.StartListeningForChanges(identifier, callback);

    public static void StopListeningForChanges(string identifier, Action<string> callback) =>
        s_state.Value.Translator.StopListeningForChanges(identifier, callback);

    /// <summary>Speaks the first language whose name holds this one, and remembers it for the next start.</summary>
    public static void SetLanguage(string name) => SetLanguage(s_state.Value, name);

    /// <summary>Does nothing where texts were fetched from the backend; there are none of these languages there.</summary>
    public static void StartDebugMode(DebugMode mode)
    {
        if (!s_state.Value.Files.anyFileLoadedFromCache)
            Speak(s_state.Value, new Language(mode.ToString()));
    }

    public static void StopDebugMode() => SetLanguage(s_state.Value, ChosenLanguage(s_state.Value));

    /// <summary>Forgets the texts that were fetched from the backend, from the next start on.</summary>
    public static void ClearCacheFolder() => s_state.Value.Files.ClearCacheFolder();

    /// <summary>Fetches newer texts from the backend, if there are any, and shows them.</summary>
    public static async Task UpdateTranslations()
    {
        var state = s_state.Value;
        var files = await new ChilliConnectLoader().Load(state.Id, forceCache: false);
        if (files == null)
            return;
        state.Files.SaveFiles(state.Id, files);
        if (state.Files.TryLoad(FileController.LANGUAGES_FILE_NAME, state.Id, out var texts))
            state.Languages = ReadLanguages(texts);
        if (Learn(state))
            state.RaiseLanguageChanged();
    }

    private static State Begin()
    {
        var state = new State(Resources.Load<LocalizationSettings>(LocalizationSettings.SETTINGS_RESOURCE_PATH)?.remoteLocalizationKey ?? "");
        if (!state.Files.TryLoad(FileController.LANGUAGES_FILE_NAME, state.Id, out var texts))
        {
            LocalizationDebug.LogError("Please, setup the module first");
            return state;
        }
        state.Languages = ReadLanguages(texts);
        if (state.Files.TryLoad(FileController.IDENTIFIERS_FILE_NAME, state.Id, out var identifiers))
            foreach (var identifier in identifiers)
                state.Translator.Learn(identifier, identifier);
        SetLanguage(state, ChosenLanguage(state));
        return state;
    }

    private static List<Language> ReadLanguages(string[] texts) =>
        [.. texts.Select(text => JsonSerializer.Deserialize<Language>(text)!)];

    /// <summary>The player's choice, else what his device speaks, else English.</summary>
    private static string ChosenLanguage(State state)
    {
        var chosen = Preferences.GetString(FileController.PLAYER_PREFS_LANGUAGE_KEY);
        return chosen != "" ? chosen : state.Languages.Find(language => language.code == Desktop.Language)?.name ?? DefaultLanguage;
    }

    private static void SetLanguage(State state, string name)
    {
        var language = state.Languages.Find(language => language.name.Contains(name, StringComparison.OrdinalIgnoreCase));
        if (language == null)
        {
            LocalizationDebug.LogError($"\"{name}\" is not a supported language");
            return;
        }
        Speak(state, language);
        Preferences.SetString(FileController.PLAYER_PREFS_LANGUAGE_KEY, language.name);
    }

    private static void Speak(State state, Language language)
    {
        if (state.Translator.language == language)
            return;
        state.Translator.language = language;
        Learn(state);
        state.RaiseLanguageChanged();
    }

    private static bool Learn(State state)
    {
        if (!state.Files.TryLoad(FileController.IDENTIFIERS_FILE_NAME, state.Id, out var identifiers)
            || !state.Files.TryLoad(state.Translator.language.name, state.Id, out var texts))
            return false;
        foreach (var (identifier, text) in identifiers.Zip(texts))
            state.Translator.Learn(identifier, identifier, text);
        return true;
    }

    private sealed class State(string id)
    {
        public readonly string Id = id;
        public readonly Translator Translator = new();
        public readonly FileController Files = new();
        public List<Language> Languages = [];

        public event Action? LanguageChanged;

        public void RaiseLanguageChanged()
        {
            Engine.Translation.Changed();
            LanguageChanged?.Invoke();
        }
    }
}
