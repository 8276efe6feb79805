namespace Engine;

/// <summary>What a scroll view does at the end of its content.</summary>
public enum ScrollLimit
{
    /// <summary>The content gives way and springs back.</summary>
    Elastic,

    /// <summary>It stops there.</summary>
    Hard,

    /// <summary>There is no end; whoever moves the content decides.</summary>
    None,
}
