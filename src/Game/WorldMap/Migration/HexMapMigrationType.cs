namespace Mirelo;

public enum HexMapMigrationType
{
    Unknown,
    None,

    /// <summary>To the hex map.</summary>
    HexMapIntro,

    /// <summary>To the linear map.</summary>
    OldMapIntro,
}
