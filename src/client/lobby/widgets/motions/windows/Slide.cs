namespace Game;

/// <summary>Brings a panel in from the left, and takes it out to the right, in real time.</summary>
internal static class Slide
{
    private const float screenWidth = 1080;

    internal static void In(Component owner, SceneObject panel, float seconds, float width = screenWidth)
    {
        Tweens.Kill(owner);
        Tweens.MoveLocalX(panel, panel.localPosition.x, seconds).From(-width).Unscaled().Id(owner);
    }

    /// <summary>Switches the owner's object off at the end.</summary>
    internal static Tween Out(Component owner, SceneObject panel, float seconds, float width = screenWidth)
    {
        Tweens.Kill(owner);
        return Tweens.MoveLocalX(panel, width, seconds).Unscaled().Id(owner).OnDone(() => owner.sceneObject.SetActive(false));
    }

    internal static void PutAt(SceneObject panel, float x) => panel.localPosition = new Vector3(x, panel.localPosition.y);
}
