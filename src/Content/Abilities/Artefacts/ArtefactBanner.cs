namespace Mirelo.Content;

/// <summary>Drops in below the clock, in its caster's colour: the picture and name of an enemy's artefact.</summary>
internal sealed class ArtefactBanner : Component
{
    private const float Seconds = 2.2f;
    private const float Top = -120;

    /// <summary>Some modes count down at the same place, and below it stands in large letters what begins.</summary>
    private const float CountdownHeight = 230;

    /// <summary>Beyond the window's edge, also from below a countdown.</summary>
    private const float Away = 160 + CountdownHeight;

    private static readonly Clip s_visit = new Clip("Visit")
        .Position("Sky/Plate", Ease.OutBack, (0, new(0, Away)), (0.3f, new(0, Top)), (Seconds - 0.25f, new(0, Top)), (Seconds, new(0, Away)))
        .Rotation("Sky/Plate/Icon", (0.3f, 0), (0.4f, 14), (0.5f, -12), (0.6f, 8), (0.7f, 0))
        .Event(Seconds, nameof(End));

    private static readonly AppWide<ArtefactBanner> s_last = new();

    public static void Show(string artefactId, Color color)
    {
        // Two at once would lie on each other; the later one is news.
        s_last.Current?.End();
        var root = new SceneObject("Artefact Banner");
        root.Add<Canvas>().Order = CanvasOrder.BehindDisplay;
        root.Add<InvisibleUI>();
        var face = new VerticalGradient(Color.Lerp(color, Color.White, 0.25f), color);
        var lip = Color.Lerp(color, Palette.Outline, 0.45f);
        var sky = root.AddRect("Sky").Fill(0, 0, 0, GameModeManager.Instance.CurrentGameMode is GameModeType.Faster or GameModeType.AcidRain ? CountdownHeight : 0);
        var plate = sky.AddPlate(PlateStyles.Card with { Face = face, LipColor = lip, Radius = 44 }).Size(520, 104).At(Anchor.Top, 0, Away).Named("Plate");
        plate.CatchesPointer = false;
        plate.AddImage($"Pictures/Artefacts/{artefactId}", 124).At(Anchor.Left, -22, 4).Named("Icon");
        var name = ArtefactManager.Instance.GetArtefactConfigData(artefactId)?.nameStringId ?? "";
        plate.AddLabel(name, TextStyles.Button).Fill(104, 14, 24, 8);
        s_last.Current = root.Add<ArtefactBanner>();
        root.Add<ClipPlayer>().Play(s_visit);
    }

    public void End() => Object.Destroy();
}
