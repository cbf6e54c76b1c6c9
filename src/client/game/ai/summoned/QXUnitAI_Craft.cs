namespace Game;

/// <summary>A carrier's craft: it loops between its carrier and the carrier's target, and docks when there is none any more.</summary>
public sealed class QXUnitAI_Craft : QXUnitAI_Summoned
{
    public const int Return = 101;

    private const float detectInterval = 0.1f;

    /// <summary>Without a target the loop reaches so far ahead of the carrier.</summary>
    private const float idleReach = 800;

    /// <summary>How near it has to come to the far end of the loop.</summary>
    private const float topRadius = 300;

    /// <summary>After so many seconds on its way home only a bonus to its speed still turns it.</summary>
    private const float longestReturn = 15;

    /// <summary>The far end of the loop.</summary>
    private Vector2 _point;

    /// <summary>Drawn for each loop: how far it lies aside, how far it reaches past the target, and how narrow it is.</summary>
    private float _xOffset, _destYOffset, _r;
    private bool buildPosLeftOrRight, _arriveTop;
    private float inReturnTimer;

    private Unit? carrierTarget => _summoner!.m_AttackTargetUnit.Living() is { isAlive: true } target ? target : null;
    private Vector3 step => sceneObject.up * (unit.engine.moveSpeedBuffed * Time.step);

    protected override void OnCreate()
    {
        base.OnCreate();
        RegCmd(Return, CmdUpdate_Return);
    }

    protected override void OnInit()
    {
        _arriveTop = false;
        specialMoveMode = isMiniUnit = true;
    }

    public override Unit? DetectTarget(Unit? curTarget, float searchRange)
    {
        var isAlive = curTarget != null && curTarget.isAlive;
        if (isAlive && _detectTimer > 0) return curTarget;
        _detectTimer = detectInterval;
        return isAlive && IsInReach(curTarget!, searchRange) ? curTarget : FindTarget(searchRange);
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => CmdUpdate_QXMove(cmd, firstIn);
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn) => Loop(firstIn, fights: true);
    public override bool CmdUpdate_Stop(Cmd cmd, bool firstIn) => Loop(firstIn, fights: false);

    private bool Loop(bool firstIn, bool fights)
    {
        if (!isSummonerThere)
        {
            sceneObject.position += step;
            return true;
        }
        if (_arriveTop && carrierTarget == null)
        {
            _arriveTop = false;
            PushCmd(Return, 0);
            return false;
        }
        if (firstIn) BeginLoop();
        Circle();
        if (fights) Fight();
        _arriveTop |= KestDir2D.DistanceLessThan(sceneObject.position, _point, topRadius);
        return true;
    }

    private void BeginLoop()
    {
        buildPosLeftOrRight = isOnTheLeft;
        _arriveTop = false;
        _xOffset = EngineRandom.Range(-50f, 50f);
        _destYOffset = EngineRandom.Range(200f, 450f);
        _r = EngineRandom.Range(2f, 3f);
        _point = summonerUnit!.position + new Vector3(0, forward * idleReach);
    }

    private void Circle()
    {
        Vector2 carrier = summonerUnit!.position;
        if (carrierTarget.Living() is { } target) _point = Beyond(target.position, seenFrom: carrier);
        var middle = (_point + carrier) / 2 + new Vector2(_xOffset, 0);
        var outwards = (Vector2)sceneObject.position - middle;
        var tangent = new Vector2(outwards.y, -outwards.x * _r);
        sceneObject.angle = Angle.Of(buildPosLeftOrRight ? tangent : -tangent);
        PlaceOnField(sceneObject.position + step);
    }

    private Vector2 Beyond(Vector2 target, Vector2 seenFrom) => target + (target - seenFrom).normalized * _destYOffset;

    private void Fight()
    {
        unit.targetLocked = DetectTarget(m_AttackTargetUnit, attackDistance);
        m_AttackTargetUnit = unit.targetLocked.Living() ?? CanAttckEnemyBaseOrTurret();
        if (m_AttackTargetUnit == null) return;
        unit.AimTarget(m_AttackTargetUnit);
        unit.Fire(FireControl.Hold);
    }

    private bool CmdUpdate_Return(Cmd cmd, bool firstIn)
    {
        if (firstIn) inReturnTimer = 0;
        if (!isSummonerThere || carrierTarget != null)
        {
            PushCmd(isSummonerThere ? QXMove : FreeAttack, 0);
            return false;
        }
        inReturnTimer += Time.step;
        Vector2 way = summonerUnit!.position - sceneObject.position;
        if (way.length < summonerUnit.boundRadius)
        {
            _summoner!.skill!.Unsummon(unit);
            return false;
        }
        var turnRate = inReturnTimer > longestReturn ? unit.engine.moveSpeedBuffAdd * 3 : unit.engine.rotateSpeed;
        KestDir2D.RotateToDir(way, sceneObject, turnRate);
        sceneObject.position += step;
        return true;
    }
}
