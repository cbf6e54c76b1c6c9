namespace Game;

/// <summary>Mounts a row of lances across the bow of its unit, which burn whatever is in reach during a cast.</summary>
public sealed class SkillAutoLance() : LanceSkill(SkillMode.TriggerCast, attackCount: 1, avoidAttackSameUnitLevel: 2)
{
    /// <summary>How far ahead the row stands, in radii of the unit.</summary>
    private const float ahead = 0.35f;

    [Attr("firePointCount", keep = true)] public int firePointCount = 1;
    [Param("fireUpdateTime")] public float fireUpdateTime = 0.05f;

    /// <summary>Seconds that a lance stays on one target at most, and that it rests after that.</summary>
    [Param("fireDuration")] public float fireDuration = 999;

    [Param("fireCooldown")] public float fireCooldown = 0.25f;

    protected override float aimInterval => fireUpdateTime;

    protected override void OnNew()
    {
        base.OnNew();
        if (!Common.isInBattle) return;
        var width = unit!.bound.extents.x;
        var gap = firePointCount > 1 ? width / (firePointCount - 1) : 0;
        for (var i = 0; i < firePointCount; i++)
        {
            var place = new Vector3(width / 2 - gap * i, ahead * unit.boundRadius);
            AddPoint(new SceneObject("AutoLancePoint", unit.sceneObject) { localPosition = place }, "AutoLance");
        }
    }

    protected override void OnInit() => WarmUp(1);
    protected override void OnStartCast() => ResetLances();
    protected override void OnEndCast() => ResetLances();
    protected override void Attack(Lance lance, Unit enemy) => lance.Attack(enemy, attackInfo, fireDuration);

    protected override bool OnCasting()
    {
        base.OnCasting();
        foreach (var (_, lances) in firePoints)
            foreach (var lance in lances) lance.OnUpdate(fireCooldown);
        return true;
    }

    private void ResetLances()
    {
        foreach (var (_, lances) in firePoints)
            foreach (var lance in lances) lance.Reset();
    }
}
