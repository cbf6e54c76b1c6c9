namespace Game;

/// <summary>Moves the panel of a dialog in from the left of the screen and out to its right.</summary>
internal static class SideSlide
{
    internal static Tween In(KestModalDialog dialog, SceneObject panel, float seconds) =>
        Slide(dialog, panel, -Screen.width, 0, seconds);

    internal static void Out(KestModalDialog dialog, SceneObject panel, float seconds)
    {
        dialog.shown = false;
        Slide(dialog, panel, 0, Screen.width, seconds).OnDone(() => dialog.sceneObject.SetActive(false));
    }

    private static Tween Slide(KestModalDialog dialog, SceneObject panel, float from, float to, float seconds)
    {
        Tweens.Kill(dialog);
        panel.localPosition = new Vector3(from, 0, 0);
        return Tweens.MoveLocalX(panel, to, seconds).Unscaled().Id(dialog);
    }
}
