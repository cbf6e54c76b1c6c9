namespace Game;

/// <summary>Base of boss skills that do the same at each of the points that their table names.</summary>
public abstract class BossPointSkill : ShootingSkill
{
    /// <summary>The beginning of the names of its points.</summary>
    [Param("firePoint")] public string fpName;

    [Attr("attackCount")] public int attackCount;
    private List<SceneObject> firePoints = [];

    protected BossPointSkill(string flyerTypeName, string fpName) : base(flyerTypeName) => this.fpName = fpName;

    protected abstract void FireFrom(SceneObject point);

    protected override void OnNew()
    {
        base.OnNew();
        firePoints = PointsInBattle(fpName);
    }

    protected override void OnInit() => WarmUp(3);

    protected override void OnStartCast()
    {
        foreach (var point in firePoints) FireFrom(point);
    }
}
