namespace Game;

/// <summary>The level, on a label that ducks and comes back with the new number.</summary>
public class QX2GenericInfo_LevelTextUpEffect : LevelText
{
    private const float duckWay = 70;
    private const float duckTime = 0.1f;

    /// <summary>The label; without one the number changes at once.</summary>
    [Authored] public UIRect? rtLevelRect;

    private float levelRectOffsetYOrign;
    private int _oldLevel = -1;

    protected override void OnCreate() => levelRectOffsetYOrign = rtLevelRect.Living()?.offsetMax.y ?? 0;

    protected override void OnDisable() => _oldLevel = -1;

    protected override void OnDestroy() => Tweens.Kill(this);

    public override void MC_Show(QX2GenericSource source)
    {
        if (!source.isInFleet || showLabel || rtLevelRect == null) base.MC_Show(source);
        else if (source.level != _oldLevel) Duck(rtLevelRect, source);
    }

    private void Duck(UIRect label, QX2GenericSource source)
    {
        _oldLevel = source.level;
        Tweens.OffsetTop(label, levelRectOffsetYOrign - duckWay, duckTime).From(levelRectOffsetYOrign)
            .Loops(2, Loop.ThereAndBack).Unscaled().Id(this);
        Tweens.Call(duckTime, () => text.text = LevelOf(source)).Unscaled().Id(this);
    }
}
