using KestUI;

namespace Game;

/// <summary>The layers over the whole screen that keep the player from acting while something has to end first.</summary>
public sealed class FullScreenBlockController : Component
{
    /// <summary>Isn't seen.</summary>
    [Authored] public KestFullScreenBlock inputBlock = null!;

    [Authored] public KestFullScreenBlock greyBlockMask = null!;

    /// <summary>For requests; it is only seen when the answer takes long.</summary>
    [Authored] public KestFullScreenBlockDelay rspWaitingDelay = null!;

    [Authored] public KestFullScreenBlockDelay blackMask = null!;

    static FullScreenBlockController() => Engine.OnReset(() => (instance, showGameClientState) = (null, true));

    public static FullScreenBlockController? instance { get; private set; }

    /// <summary>Off while a scene tells of the connection by itself.</summary>
    public static bool showGameClientState { get; set; } = true;

    protected override void OnCreate() => instance = this;

    /// <summary>Lets the player act again, whatever was waited for.</summary>
    public static void Clear()
    {
        if (instance == null) return;
        instance.inputBlock.Hide();
        instance.rspWaitingDelay.Hide(true);
        instance.blackMask.Hide(true);
        instance.greyBlockMask.Hide();
    }
}
