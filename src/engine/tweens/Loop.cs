namespace Orrery;

/// <summary>How a tween goes on after one run through.</summary>
public enum Loop
{
    /// <summary>Every run begins at the start again.</summary>
    Restart,

    /// <summary>Every second run goes backwards.</summary>
    ThereAndBack,

    /// <summary>Every run begins where the last one ended.</summary>
    Incremental,
}
