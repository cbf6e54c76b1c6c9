namespace Game;

/// <summary>Moves panels sideways by a fixed way in each frame, so that a slow frame hides none of the movement.</summary>
internal static class SteppedSlide
{
    private const float entranceStep = 144;

    /// <summary>Brings a panel in from the left once the one before it has had the time to leave.</summary>
    internal static void In(Component owner, SceneObject panel, float time)
    {
        Tweens.Kill(owner);
        Slide.PutAt(panel, time > 0 ? -Screen.width : 0);
        if (time > 0) owner.StartRoutine(Toward(panel, 0, entranceStep, delay: time));
    }

    /// <summary>Sends a panel out to the right, and then switches its owner off.</summary>
    internal static void Out(Component owner, SceneObject panel, float time)
    {
        owner.StopRoutines();
        if (time <= 0)
        {
            owner.sceneObject.SetActive(false);
            return;
        }
        panel.localPosition = Vector3.zero;
        Tweens.MoveLocalX(panel, Screen.width, time).Unscaled().Id(owner).OnDone(() => owner.sceneObject.SetActive(false));
    }

    internal static IEnumerator<Wait> Toward(SceneObject panel, float target, float step, float delay = 0)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        while (true)
        {
            var x = panel.localPosition.x;
            if (Time.unscaledStep > 0) x = Math.Clamp(target, x - step, x + step);
            Slide.PutAt(panel, x);
            if (x == target) yield break;
            yield return Wait.frame;
        }
    }
}
