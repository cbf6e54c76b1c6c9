namespace Game;

/// <summary>Lances at the points of a boss that burn the enemies of its lane all the time.</summary>
public sealed class SkillBossLance() : LanceSkill(SkillMode.Passive, attackCount: 0, avoidAttackSameUnitLevel: 0)
{
    private const int rowGap = 100;

    /// <summary>The number of points.</summary>
    [Attr("lanceCount")] public int lanceCount;

    protected override float aimInterval => 0.2f;

    protected override void OnNew()
    {
        base.OnNew();
        foreach (var point in PointsInBattle("LancePoint").Take(lanceCount)) AddPoint(point, "Lance");
        var found = firePoints.Count;
        if (!Common.isInBattle || lanceCount - found < 2) return;
        // The lances of points that the model lacks stand in a row across its middle.
        for (var i = found; i < lanceCount; i++)
            foreach (var lance in AddPoint(unit!.sceneObject, "Lance"))
                lance.beam.sceneObject.localPosition = new Vector3(rowGap * i - rowGap / 2 * (found - 1), 0, -1);
    }

    protected override void OnInit() => WarmUp(1);
    protected override void Attack(Lance lance, Unit enemy) => lance.beam.Attack(enemy, attackInfo, duration);
}
