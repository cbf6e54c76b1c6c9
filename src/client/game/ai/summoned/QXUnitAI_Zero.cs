namespace Game;

/// <summary>Races down its lane in quick curves; in a free attack it hunts the nearest enemy that is larger than a fighter.</summary>
public class QXUnitAI_Zero : QXUnitAI_Summoned
{
    /// <summary>How fast it swings, in radians a second, and how far.</summary>
    private const float swingRate = 18, swingWidth = 20;

    /// <summary>How far it runs straight before it begins to hunt.</summary>
    private const float runUp = 200;
    private const float turnRate = 120;
    private const float detectInterval = 0.25f, detectIntervalAtBuilding = 0.1f;

    private float timer, orignX, freeAttackDistance;

    private float step => unit.engine.moveSpeed * Time.step;

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (firstIn) orignX = sceneObject.position.x;
        SearchLane();
        RunStraight();
        return true;
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        if (firstIn)
        {
            freeAttackDistance = 0;
            orignX = sceneObject.position.x;
        }
        if (freeAttackDistance <= runUp)
        {
            freeAttackDistance += step;
            RunStraight();
            return true;
        }
        m_AttackTargetUnit = _DetectTarget_NoMini(m_AttackTargetUnit, QXConst.battleAllSearchDis);
        // The swing is added in each frame, and would carry it off while time stands still.
        if (m_AttackTargetUnit == null || Time.step == 0) return true;
        KestDir2D.RotateToDir(m_AttackTargetUnit.position - unit.position, sceneObject, turnRate);
        PlaceOnField(sceneObject.position - sceneObject.right * (swingWidth / 2 * Swing()) + sceneObject.up * step);
        return true;
    }

    private void RunStraight()
    {
        sceneObject.up = new Vector3(0, forward);
        PlaceOnField(new Vector2(orignX + swingWidth * Swing(), sceneObject.position.y + forward * step));
    }

    /// <summary>Moves the swing on by one frame, and tells where it is, from -1 to 1.</summary>
    private float Swing()
    {
        timer = (timer + Time.step * swingRate) % MathF.Tau;
        return MathF.Sin(timer);
    }

    /// <summary>A building stays its target only until a ship is found.</summary>
    protected virtual Unit? _DetectTarget_NoMini(Unit? current, float range)
    {
        var isAlive = current != null && current.isAlive;
        if (isAlive && _detectTimer > 0) return current;
        var building = isAlive && current!.IsTypeUnit(UnitType.Building | UnitType.Base) ? current : null;
        _detectTimer = building != null ? detectIntervalAtBuilding : detectInterval;
        if (isAlive && building == null && IsInReach(current!, range)) return current;
        return Search(range, isWholeLane: false, skipsMini: true) ?? building;
    }
}
