namespace Game;

public partial class QXUnitAI
{
    /// <summary>Keeps the target or takes a new one; searches only a few times a second.</summary>
    public virtual Unit? DetectTarget(Unit? curTarget, float searchRange) => throw new NotImplementedException();

    public Unit? DetectTarget2(Unit? curTarget, float searchRange) => throw new NotImplementedException();

    /// <summary>The nearest enemy on the lane within reach.</summary>
    public Unit? FindTarget(float searchRange) => throw new NotImplementedException();

    public Unit? FindTarget2(float searchRange) => throw new NotImplementedException();
    public virtual Unit? FindTargetQX(float distance) => FindTarget(distance) ?? CanAttckEnemyBaseOrTurret();
    public virtual bool IsTargetInRange(float searchRange) => throw new NotImplementedException();
    public bool IsTargetInRange2(float searchRange) => throw new NotImplementedException();

    public Unit? CanAttckEnemyBase() => throw new NotImplementedException();
    public Unit? CanAttckEnemyTurret() => throw new NotImplementedException();
    public Unit? CanAttckEnemyBaseOrTurret() => throw new NotImplementedException();
    public Unit? IsEnemyBaseInRange(float dis) => throw new NotImplementedException();
    public Unit? IsEnemyTurretInRange(float dis) => throw new NotImplementedException();

    public bool IsFrontOf(float point, float offset) => throw new NotImplementedException();
    public bool IsBackOf(float point, float offset) => throw new NotImplementedException();
    public bool IsFrontOfRelativeDistance(float relativeDis) => throw new NotImplementedException();
    public bool IsBackOfRelativeDistance(float relativeDis) => throw new NotImplementedException();
    public virtual bool IsStartCruiseModeFreeAttack() => throw new NotImplementedException();
}
