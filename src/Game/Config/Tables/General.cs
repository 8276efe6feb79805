/*
 * Holds the game-wide numbers and switches as plain data, reached through Settings.general. The
 * camera controller, for one, takes its zoom limits and the slowing of its glide from here. A
 * field that nothing sets stays at its type's default, so a switch is off and a number is 0.
 */
using QModules.GameConfiguration.SpecialTypes;

namespace QModules.GameConfiguration.ConfigLoader;

public class General : ABaseConfigClass
{
    public int localNotificationsMatchesRegistration;
    public float manaGenerationTime;
    public int startMana;
    public int maxMana;
    public int gubsVictoryAmount;
    public int defaultEnemiesAmount;
    public float upgradeSizeStep;
    public int maximumHealthPoints;
    public int upgradeHealthPoints;
    public bool enableHaptics;
    public Duration spawnImpactCooldown = new();
    public float tutorialReproductionRateMultiplier;
    public float reproductionRateMultiplier;
    /// <summary>
    /// CameraControllerBasic multiplies the glide by this to the power of the frame's length in
    /// fixed steps, at least 1: with 0.9, a frame of 3 steps leaves 0.729. It must be below 1, or
    /// the glide never slows.
    /// </summary>
    public float cameraInertiaDumpenFactor;
    public Duration infectionDuration = new();
    public float mapLimitLeftThreshold;
    public float mapLimitRightThreshold;
    public float mapLimitBottomThreshold;
    public float mapLimitTopThreshold;
    public float cameraAutoPanningFactor;
    /// <summary>
    /// Half the height of the widest view, so the larger of the two limits: Math.Clamp throws when
    /// minCameraZoom exceeds it.
    /// </summary>
    public float maxCameraZoom;
    public float minCameraZoom;
    public bool suddenDeathEnabled;
    public Duration suddenDeathTimer = new();
    public Duration suddenDeathBounce = new();
    public bool suddenDeathUnteam;
    public float suddenDeathRisingVelocity;
    public bool nightmareGubsEnabled;
    public float nightmareGubsProbability;
    public int minGubsConsumeBeforeShrink;
    public int maxOffersTotal;
    public int maxOffersPerType;
    public int offerPopupShowMatchFrame;
    public int offerPopupShownLimit;
    public int offerCacheAfterPurchaseMatchesAmount;
    public int offerRetriggerCooldownMatches;
    public int offerTypeCooldownMatches;
    public Duration gachaFreeBoxTimer = new();
    public Duration tooltipHelpMessageAutoFadeDuration = new();
    public bool hexMapEnabled;
    public Duration prematurityNotificationsOffset = new();
    public bool hexMapPredefineOpponents;
    public float hexMapMigrationVictoryMultiplier;
    public float hexMapMigrationPrizeMultiplier;
    public float oldMapMigrationPrizeMultiplier;
    public bool hexPrematchPopupFlowEnabled;
    public bool hexMapBakeIslandMmr;
    public bool rateMeShowDouble;
}
