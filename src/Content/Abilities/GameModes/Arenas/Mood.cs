namespace Mirelo.Content;

/// <summary>Light, water and sound of a mode's arenas. <see cref="Paint"/> comes last, when everything else stands.</summary>
/// <param name="Sky">The picture behind everything.</param>
/// <param name="Sun">Colours what shines there.</param>
/// <param name="Far">Colours hills and clouds.</param>
/// <param name="Ground">Colours the grounds.</param>
/// <param name="Things">Colours trees, flowers and grass; near white, for they matter.</param>
/// <param name="Sounds">One of them is heard now and then.</param>
internal sealed record Mood(string Sky, Color Sun, Color Far, Color Ground, Color Things, Color Water, Color Depth, float SecondsBetweenSounds, params string[] Sounds)
{
    public static readonly Mood Tide = new("SkyTide", Color.FromHex("#F4FFF0"),
        Color.FromHex("#A9D4D8"), Color.FromHex("#D3E6EA"), Color.FromHex("#EEF8F8"), Color.FromHex("#4FE0D8C8"), Color.FromHex("#0F6FA8EC"), 6, "GameModes/Wave");

    public static readonly Mood Night = new("SkyNight", Color.FromHex("#E4F0FF"),
        Color.FromHex("#9A84E0"), Color.FromHex("#B9A8F0"), Color.FromHex("#DCD2FF"), Color.FromHex("#B08CFFC8"), Color.FromHex("#4A2AB0EC"), 5, "GameModes/Twinkle1", "GameModes/Twinkle2");

    public static readonly Mood Acid = new("SkyAcid", Color.FromHex("#F6FF9A"),
        Color.FromHex("#D3D68A"), Color.FromHex("#DDE0B0"), Color.FromHex("#F4F6D8"), Color.FromHex("#D6F542CC"), Color.FromHex("#5E9A1EF0"), 7, "GameModes/Bubble");

    public static readonly Mood Orchard = new("SkyOrchard", Color.FromHex("#FFD0A0"),
        Color.FromHex("#FFD2B8"), Color.FromHex("#FFE6D2"), Color.FromHex("#FFF6EA"), Color.FromHex("#FF9BC8C8"), Color.FromHex("#D93A7AEC"), 5, "GameModes/Bird1", "GameModes/Bird2");

    public void Paint(SceneObject arena)
    {
        foreach (var renderer in arena.GetAllInChildren<Renderer>())
            renderer.Tint *= renderer.SortingLayer switch
            {
                "Background" => Far,
                "Ground" => Ground,
                _ => Things,
            };
        var sky = arena.Find("Background")!;
        sky.Get<Sky>()!.Enabled = false;
        sky.AddPicture("Pictures/GameModes/" + Sky, "Background", size: 1);
        arena.Find("Sun")!.Get<SpriteRenderer>()!.Tint = Sun;
        arena.Add<MoodKeeper>(keeper => keeper.Mood = this);
    }

    private sealed class MoodKeeper : Component
    {
        private float m_silence;

        public Mood Mood { get; set; } = null!;

        protected override void OnFrame()
        {
            m_silence -= Time.Delta;
            if (m_silence > 0 || GameManager.Instance is not { GameHasEnded: false })
                return;
            m_silence = Mood.SecondsBetweenSounds * Rng.Range(0.7f, 1.4f);
            SoundCue.Play(Mood.Sounds.TakeRandom()!);
            // The water belongs to the battle, which may be loaded after the arena.
            if (Scenes.FindComponent<WaterSurface>() is { } water)
                (water.TopColor, water.BottomColor) = (Mood.Water, Mood.Depth);
        }
    }
}
