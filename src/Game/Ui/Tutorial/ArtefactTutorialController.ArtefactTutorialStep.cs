/*
 * AfterGachaPopup and GameplayHint are only reported to analytics by the controller;
 * hasSeenGameplayTutorial records the battle hint instead.
 */
namespace Mirelo;

public static partial class ArtefactTutorialController
{
    public enum ArtefactTutorialStep
    {
        NotStarted,
        CanShortcut,
        ReadyToShowInit,
        InitialRewardGiven,
        AfterGachaPopup,
        ArtefactDetailsShown,
        MainMenuTutorialShown,
        TribeTutorialShown,
        GameplayHint,
    }
}
