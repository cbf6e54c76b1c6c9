namespace Game;

/// <summary>Lets a button rise under the finger. It grows, so that a press at its edge still counts as a click.</summary>
public sealed class PressPop : Component, IPointerDown, IPointerUp
{
    private const float riseTime = 0.06f;
    private const float fallTime = 0.18f;

    [Authored] public float size = 1.06f;

    public void OnPointerDown(PointerEvent e) => ScaleTo(size, riseTime, Ease.OutQuad);
    public void OnPointerUp(PointerEvent e) => ScaleTo(1, fallTime, Ease.OutBack);

    protected override void OnDisable()
    {
        Tweens.Kill(this);
        sceneObject.localScale = Vector3.one;
    }

    private void ScaleTo(float scale, float seconds, Ease ease)
    {
        Tweens.Kill(this);
        Tweens.Scale(sceneObject, scale, seconds).Ease(ease).Unscaled().Id(this);
    }
}
