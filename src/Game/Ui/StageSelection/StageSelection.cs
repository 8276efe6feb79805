using System.Collections;

namespace Mirelo;

/// <summary>The main menu: the map, and the way from the selected cell into its battle.</summary>
public partial class StageSelection : Component, IStageSelectionPopupsHandler
{
    public HexMap m_hexMap = null!;
    public Button m_playButton = null!;
    public Template<OutOfEnergyPopup> m_outOfEnergyPopup = null!;

    /// <summary>Popups hang below it.</summary>
    public SceneObject m_popupContainer = null!;

    public bool IsAnyPopupVisible => m_popupContainer.GetInChildren<SimplePopup>() != null;

    public bool ShouldUiBeResponsive => !m_hexMap.IsAnimating;

    protected override void OnCreated() => m_playButton.Clicked += OnPlayPressed;

    protected override void OnEnabled() => EventManager.Instance.AddListener<ShouldStartGameplay>(StartGameplay);

    protected override void OnDisabled() => EventManager.Instance.RemoveListener<ShouldStartGameplay>(StartGameplay);

    protected override void OnStart()
    {
        m_hexMap.FillFromConfig();
        m_hexMap.PlayAutoSelectionAnimation();
        var eye = CameraControllerHexMap.Instance!;
        eye.SetupPopupsHandler(this);
        if (!eye.TryRestoreCameraPosition())
            eye.PlaceAtSelectedCell();
        if (GachaManager.HasUnopenedGachas() || RewardManager.HasRewardsToShow())
            RewardManager.ShowAllUnopenedGachas(null);
    }

    protected override void OnFrame()
    {
        CameraControllerHexMap.Instance?.SaveCameraPosition();
        m_playButton.Interactable = HexMapProgress.CanPlaySelectedCell();
    }

    private void OnPlayPressed()
    {
        if (ShouldUiBeResponsive)
            EventManager.Instance.Raise(new ShouldStartGameplay());
    }

    private void StartGameplay(ShouldStartGameplay message)
    {
        if (!HexMapProgress.CanPlaySelectedCell())
            return;
        var energy = EnergyManager.Instance;
        if (energy.currentEnergy < Settings.energy.matchEnergyCost)
        {
            m_outOfEnergyPopup.Instantiate(m_popupContainer);
            return;
        }
        energy.SpendEnergy(Settings.energy.matchEnergyCost);
        CameraControllerHexMap.ForgetCameraPosition();
        // The camera notes its place in every frame until the scene ends.
        Enabled = false;
        LoadingController.Instance.SetLoadRoutine(LoadBattle());
        LoadingController.Instance.Load();
    }

    private static IEnumerator LoadBattle()
    {
        MetagameInfo.Instance.CreateArena(null);
        MatchInfo.instance.playersInfos = null;
        LoadingController.Instance.ShowProgress(0.5f);
        yield return null;
        yield return Scenes.Load("GameplayScene");
    }
}
