namespace Game;

/// <summary>Sets the speed of a ship anew for the rest of its life; no other buff changes it after that.</summary>
public sealed class BuffSuperModuleSpeedCtrl : Buff
{
    [Attr("speedAdjustPercent")] public float percent;
    public int speedAdjust;

    protected override void OnNew() => SetKind(BuffGainType.Debuf, BuffGetMode.Normal);
    protected override void OnInit() => speedAdjust = Percent.Of(percent, unitOn.engine.moveSpeed);

    protected override void OnStart()
    {
        // The buff comes back after each dispel, and must not add up.
        if (unitOn.engine.disableSpeedBuff) return;
        unitOn.engine.disableSpeedBuff = true;
        unitOn.engine.moveSpeed += speedAdjust;
        ShowGood(speedAdjust > 0 ? "SuperModuleSpeedAdjust_Up" : "SuperModuleSpeedAdjust_Down");
        unitOn.sceneObject.Get<QXUnitAI>()?.HpBarIconShow(speedAdjust > 0 ? "MoveSpeedUp" : "MoveSpeedDown", "");
    }
}
