namespace QModules.Analytics;

/// <summary>The service that gets an event; each event goes to one.</summary>
public enum ETrackingEndpoint
{
    /// <summary>Product analytics, the only one that hears of the player's properties.</summary>
    AMPLITUDE = 0,

    /// <summary>App analytics.</summary>
    FIREBASE = 2,

    /// <summary>Attribution.</summary>
    ADJUST = 3,
}

/// <summary>The names are those of the events.</summary>
public enum EProgressionEvent
{
    D3PROGRESSION_TOP_5 = 3005,
    D3PROGRESSION_TOP_20 = 3020,
    D3PROGRESSION_TOP_50 = 3050,
}
