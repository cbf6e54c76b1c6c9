/*
 * Picks a movement controller for the hull when it starts and lets it move the unit each frame.
 * OnStart chooses the controller by battle state, build and move type; OnStep passes control to it
 * unless the game is paused, the unit is teleporting or death has stopped it. A dying unit goes
 * through DriftOn, which lets go of its target and decides whether it glides on while SlowDown
 * takes its speed away. OnDestroy undoes the registrations made during the calculation of values.
 */
namespace Game;

/// <content>Drives the unit from frame to frame.</content>
public partial class MainFrame
{
    protected override void OnStart()
    {
        Rest();
        if (m_myUnit == null) return;
        flameCtrl.AddEffect(sceneObject, m_myUnit.faction, m_myUnit.model!);
        if (m_myUnit.hideFlagMoveEnable) sceneObject.Broadcast("MC_SetSpeed", engine.moveSpeed);
        sceneObject.Broadcast("MC_GetFlameEffect", flameCtrl);
        // Without this flag there is no controller, and OnStep returns at once even if the flag is
        // set later.
        if (!m_myUnit.hideFlagMoveEnable) return;
        moveCtrl = CreateMoveCtrl(m_myUnit);
        moveCtrl.OnInit(this);
    }

    private static MoveCtrl CreateMoveCtrl(Unit unit)
    {
        if (!Common.isInBattle) return new MoveCtrlNoBattle();
        var type = unit.engine.moveType;
        // Comes before the switch so that an assembled unit gets an assemble controller whatever
        // its move type, Fixed excepted; an assembled Heavy unit would otherwise end up with
        // MoveCtrlBlock.
        if (type == MoveType.Assemble || (unit.isAssemblyUnit && type != MoveType.Fixed))
            return QXBattle.assembleUnitBlock ? new MoveCtrlAssembleBlock() : new MoveCtrlAssemble(QXBattle.assembleUnitTurn);
        return type switch
        {
            MoveType.Fixed => new MoveCtrlFixed(),
            MoveType.Special => new MoveCtrlSpecial(),
            MoveType.Super or MoveType.SimpleBossNoTurn => new MoveCtrlSimpleBossNoTurn(),
            MoveType.SimpleBossFlagTurn => new MoveCtrlSimpleBossFlagTurn(),
            MoveType.NoBlock => new MoveCtrlNoBlock(),
            _ => new MoveCtrlBlock(),
        };
    }

    protected override void OnStep()
    {
        if (moveCtrl is null || KestGlobal.pause) return;
        if (m_myUnit == null)
        {
            KestLog.Warning("MainFrame.Update: m_myUnit == null ");
            return;
        }
        if (!m_myUnit.hideFlagMoveEnable) return;
        // DriftOn does more than test: it drops the aim and frees the controller in each frame in
        // which the unit is dying.
        if (m_myUnit.isDie && !DriftOn(m_myUnit)) return;
        if (_inTeleport) return;
        rotateCDTimer = MathF.Max(rotateCDTimer - Time.step, 0);
        // A held unit still gets a call each frame, so its controller can act on the stop, and the
        // turn cooldown above runs on.
        if (m_myUnit.isForbidMove) moveCtrl.OnUpdateStop(this);
        else moveCtrl.OnUpdate(this);
    }

    /// <summary>A dying unit stops where it is, only small craft and special ones drift on.</summary>
    private bool DriftOn(Unit unit)
    {
        _aimTarget = null;
        moveCtrl!.OnFree(this);
        if (engine.moveType is not (MoveType.Mini or MoveType.Special) && unit.defenceType != DefenceType.Mini) return false;
        // SlowDown writes the field directly, past the setter of moveSpeedBuffAdd, so the setter's
        // two conditions are checked here.
        if (!engine.disableSpeedBuff && engine.moveType != MoveType.Mini) SlowDown();
        return true;
    }

    /// <summary>Loses half of its base speed in a second.</summary>
    private void SlowDown()
    {
        // Keeps the fraction for the next frame, as the buff share is a whole number: speed 100 at
        // 0.03 seconds gives 1.5, so 1 is taken now and 0.5 stays.
        slowing += engine.moveSpeed * 0.5f * Time.step;
        var step = Numbers.Truncate(slowing);
        slowing -= step;
        // The distance to a buff share of -moveSpeed, at which the base speed is cancelled out.
        // The clamp stops exactly there, though moveSpeedBuffed still keeps the speed at
        // moveSpeedMin or above.
        var left = -engine.moveSpeed - engine._moveSpeedBuffAdd;
        engine._moveSpeedBuffAdd += Math.Clamp(left, -step, step);
    }

    protected override void OnDestroy()
    {
        // Stands before the check of the unit, so the finder is released even if the unit is
        // already gone.
        if (Alive(unitTargetFinder)) unitTargetFinder.OnDelete();
        if (m_myUnit == null) return;
        m_myUnit.RegFaceTo(FaceTo, false);
        m_myUnit.RegMoveTo(MoveTo, false);
        m_myUnit.RegAimTarget(AimTarget, false);
    }
}
