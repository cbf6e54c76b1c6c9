namespace Game;

/// <summary>The guide that leads a new player; for now only what others need to know of it.</summary>
public static class KestUIGuide
{
    static KestUIGuide() => Engine.OnReset(() => isShown = enablePopupWindowTouchToClose = isHidden = false);

    public static bool isShown { get; set; }

    /// <summary>The present step lets taps close pop-ups.</summary>
    public static bool enablePopupWindowTouchToClose { get; set; }

    /// <summary>It goes on unseen and lets taps through.</summary>
    public static bool isHidden { get; private set; }

    internal static bool holdsPopups => isShown && !enablePopupWindowTouchToClose;

    public static void Hide(bool yes) => isHidden = yes;
    public static void Close() => isShown = false;
}
