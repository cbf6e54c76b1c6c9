namespace Game;

/// <summary>Every hit on a base, turret or tower is critical.</summary>
public sealed class BuffDehead : AttackerBuff
{
    private static readonly string[] critUnitKeys = ["Base", "Turret", "Tower"];

    public override void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE,
        IDamageSource? damageSource)
    {
        foreach (var key in critUnitKeys)
            if (target.ownUnit!.unitName.Contains(key)) infoAE.MakeCritCertain();
    }
}
