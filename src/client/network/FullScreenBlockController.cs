using KestUI;

namespace Game;

/// <summary>The overlays that cover the whole screen.</summary>
public class FullScreenBlockController : Component
{
    private static FullScreenBlockController? instance;

    [Authored] public KestFullScreenBlockDelay? mask;

    static FullScreenBlockController() => Engine.OnReset(() => instance = null);

    /// <summary>None in scenes without overlays.</summary>
    public static KestFullScreenBlockDelay? blackMask => instance.Living()?.mask;

    protected override void OnCreate() => instance = this;
}
