namespace Game;

/// <content>How it finds something to fight on its lane.</content>
public partial class QXUnitAI
{
    /// <summary>After a search that found nothing, the next one comes this much sooner.</summary>
    private const float searchAgain = 0.4f;

    /// <summary>Bases are attacked from this much nearer than the range.</summary>
    private const float baseMargin = 20;

    /// <summary>Keeps the target or takes a new one; searches only a few times a second.</summary>
    public virtual Unit? DetectTarget(Unit? curTarget, float searchRange) => Detect(curTarget, searchRange, isWholeLane: false);

    /// <summary>Looks for a target along the whole lane, for units that can stand among or behind their enemies.</summary>
    public Unit? DetectTarget2(Unit? curTarget, float searchRange) => Detect(curTarget, searchRange, isWholeLane: true);

    private Unit? Detect(Unit? curTarget, float searchRange, bool isWholeLane)
    {
        curTarget = curTarget.Living();
        var isAlive = curTarget != null && curTarget.isAlive;
        if (_detectTimer > 0 && (isAlive || curTarget == null)) return curTarget;
        // Buildings stay the target until a ship comes near.
        var building = isAlive && curTarget!.isSpecial ? curTarget : null;
        _detectTimer = _detectTimeInterval;
        if (isAlive && building == null && IsInReach(curTarget!, searchRange)) return curTarget;
        if (Search(searchRange, isWholeLane) is { } found) return found;
        if (building != null || curTarget == null) _detectTimer *= searchAgain;
        return building;
    }

    /// <summary>The nearest enemy on the lane within reach.</summary>
    public Unit? FindTarget(float searchRange) => Search(searchRange, isWholeLane: false);

    public Unit? FindTarget2(float searchRange) => Search(searchRange, isWholeLane: true);
    public virtual Unit? FindTargetQX(float distance) => FindTarget(distance) ?? CanAttckEnemyBaseOrTurret();
    public virtual bool IsTargetInRange(float searchRange) => FindFirstTarget(searchRange) != null;
    public bool IsTargetInRange2(float searchRange) => Search(searchRange, isWholeLane: true, takesFirst: true) != null;

    /// <summary>The foremost enemy on the lane within reach.</summary>
    protected Unit? FindFirstTarget(float searchRange) => Search(searchRange, isWholeLane: false, takesFirst: true);

    /// <summary>What the unit fights on its way: a ship in range, else the enemy's base or turret.</summary>
    protected Unit? SearchLane() => m_AttackTargetUnit = DetectTarget(m_AttackTargetUnit, attackDistance) ?? CanAttckEnemyBaseOrTurret();

    protected Unit? Search(float searchRange, bool isWholeLane, bool takesFirst = false, bool skipsMini = false)
    {
        Unit? nearest = null;
        var best = float.PositiveInfinity;
        var place = unit.position;
        for (var node = enemies?.First; node is not null; node = node.Next)
        {
            if (!IsOnField(node.Value) || (skipsMini && node.Value.unit.defenceType == DefenceType.Mini)) continue;
            var enemy = node.Value.unit;
            var reach = Reach(enemy, searchRange);
            if (!isWholeLane && MathF.Abs(enemy.position.y - place.y) > reach)
            {
                if (IsBehind(enemy.position.y)) continue;
                // The foremost come first, so all others are farther away.
                break;
            }
            var distance = KestDir2D.DistanceSqr(enemy.position, place);
            if (distance >= Square(reach) || distance >= best) continue;
            if (takesFirst) return enemy;
            (nearest, best) = (enemy, distance);
        }
        return nearest;
    }

    /// <summary>The enemies on its lane, the foremost first; null for a unit without a lane.</summary>
    protected KestLinkedList<QXUnitAI>? enemies => channel < 0 ? null : QXBattle.chlUnits![1 - player][channel];

    /// <summary>The units of its own side in its lane, itself among them.</summary>
    protected internal KestLinkedList<QXUnitAI>? friends => channel < 0 ? null : QXBattle.chlUnits![player][channel];

    internal static bool IsOnField(QXUnitAI? ai) =>
        ai != null && ai.unit != null && ai.unit.isAlive && !QXBattle.IsOutOfBattleFieldYMax(ai.unit.position.y, 0);

    protected bool IsInReach(Unit enemy, float searchRange) =>
        KestDir2D.DistanceLessThan(unit.position, enemy.position, Reach(enemy, searchRange));

    private float Reach(Unit enemy, float searchRange) => enemy.boundRadius + searchRange + unit.boundRadius;
    protected bool IsBehind(float y) => moveEndPosY > 0 ? y < unit.position.y : y > unit.position.y;

    /// <summary>The base, when it is in range and no turret guards it.</summary>
    public Unit? CanAttckEnemyBase()
    {
        if (!QXBattle.isBattleQX) return null;
        return IsEnemyBaseInRange(attackDistance * searchDisFactor) ?? (isBlocked ? IsEnemyBaseInRange(attackDistance) : null);
    }

    /// <summary>The turret, when it is in range.</summary>
    public Unit? CanAttckEnemyTurret()
    {
        if (!QXBattle.isBattleQX || enemyTurret == null) return null;
        return TurretDistance() < attackDistance * (isBlocked ? 1 : searchDisFactor) ? enemyTurret : null;
    }

    public Unit? CanAttckEnemyBaseOrTurret() => CanAttckEnemyBase() ?? CanAttckEnemyTurret();

    public Unit? IsEnemyBaseInRange(float dis)
    {
        if (isGuarded) return null;
        var y = unit.sceneObject.position.y;
        var range = dis - baseMargin;
        var isInRange = moveEndPosY > 0 ? y > moveEndPosY - range : y < moveEndPosY + range;
        return isInRange ? enemyBase : null;
    }

    public Unit? IsEnemyTurretInRange(float dis) => isGuarded && TurretDistance() < dis ? enemyTurret : null;

    private bool isGuarded => enemyTurret != null && enemyTurret.isAlive;
    private bool isBlocked => unit.mainFrame.Living() is { isBlocked: true };
    private float TurretDistance() => MathF.Abs(enemyTurret!.sceneObject.position.y - unit.sceneObject.position.y);

    /// <summary>How far it has come, counted in its direction of travel.</summary>
    private float Along(float y) => y * MathF.Sign(moveEndPosY);

    /// <summary>Whether it has come less than so far from the start line of a lane battle.</summary>
    protected bool IsNearHome(float distance) => QXBattle.isBattleQX && IsBackOf(0, distance - QXBattle.battleStartPosY);

    /// <summary>Some bosses come no farther, a little before the middle of the field.</summary>
    protected float holdLine => -300 * forward;

    public bool IsFrontOf(float point, float offset) => Along(unit.sceneObject.position.y - point) > offset && moveEndPosY != 0;
    public bool IsBackOf(float point, float offset) => Along(unit.sceneObject.position.y - point) < offset && moveEndPosY != 0;
    public bool IsFrontOfRelativeDistance(float relativeDis) => IsFrontOf(0, relativeDis - 10);
    public bool IsBackOfRelativeDistance(float relativeDis) => IsBackOf(0, relativeDis);
    public virtual bool IsStartCruiseModeFreeAttack() => IsFrontOf(0, startFreeAttackPosY - 100);
}
