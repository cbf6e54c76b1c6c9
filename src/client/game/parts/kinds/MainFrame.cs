/*
 * Holds the commands given to a hull and passes them each frame to a controller that moves its
 * unit. MC_CalAttributeAtPart or MC_CalAttributeAtUnit binds the unit, loads the values and
 * registers MoveTo and FaceTo, which only store what is wanted. OnStart then picks a MoveCtrl by
 * movement class, so the unit must be bound by then, or no controller is made and OnStep does
 * nothing. The controller reads the stored commands, turns the hull through RotateToDir or
 * RotateToTarget, and writes back speed, velocity and inMoving. OnDestroy withdraws the
 * registrations.
 */
using Engine = Game.Parts.Engine;

namespace Game;

/// <summary>The hull: takes the movement commands of its unit and lets a movement controller carry them out.</summary>
public partial class MainFrame : PartImp
{
    /// <summary>How far the shield reaches beyond the model.</summary>
    [Authored] public float shieldBoundExtend = 100;

    [Authored] public Vector3 shieldCenterOffset;

    public Part? part;
    /// <summary>
    /// Null until one of the MC_CalAttribute methods runs, and afterwards too if the part belongs
    /// to no unit.
    /// </summary>
    public Unit? m_myUnit;
    public readonly UnitSubInfo unitSubInfo = new();
    public readonly EngineSubInfo engineSubInfo = new();
    public readonly ShieldSubInfo shieldSubInfo = new();

    /// <summary>The wanted facing; a z above 0 means that there is one.</summary>
    public Vector3 m_FaceToDir;

    public MoveControl m_MoveMode = MoveControl.None;
    public Unit? _aimTarget;

    /// <summary>The destination; a z above 0 means go there, 0 hold, below 0 hold with the main flame shut down.</summary>
    public Vector3 moveToDestPos;

    public readonly FlameCtrl flameCtrl = new();
    /// <summary>
    /// While true, OnStep leaves the controller alone; Place and Reinit clear it.
    /// </summary>
    public bool _inTeleport;
    /// <summary>
    /// Null before OnStart, and still null after it for a unit without hideFlagMoveEnable, hence
    /// the null checks on it.
    /// </summary>
    public MoveCtrl? moveCtrl;

    /// <summary>Seconds during which the hull may not turn.</summary>
    public float rotateCDTimer;

    /// <summary>Aims a simple unit; the weapons of assembled ones aim themselves.</summary>
    public IUnitTargetFinder? unitTargetFinder;

    /// <summary>The part of a frame's slowing that is below a whole number.</summary>
    private float slowing;

    public bool inMoving { get; set; }

    /// <summary>Other units keep the hull from moving on.</summary>
    public bool isBlocked { get; set; }

    public Vector3 velocity { get; set; }
    public float speed { get; set; }
    /// <summary>
    /// Throws without a unit, so check m_myUnit first.
    /// </summary>
    public Engine engine => m_myUnit!.engine;

    /// <summary>
    /// A stop command changes only z and keeps the old x and y: after (10, 20, 1), a call with (0,
    /// 0, -1) leaves (10, 20, -1).
    /// </summary>
    public void MoveTo(Vector3 destPos) =>
        moveToDestPos = destPos.z > 0 ? destPos : new Vector3(moveToDestPos.x, moveToDestPos.y, destPos.z);

    public void FaceTo(Vector3 dir) => m_FaceToDir = dir.z > 0 ? dir : new Vector3(m_FaceToDir.x, m_FaceToDir.y);
    public void AimTarget(Unit? target) => _aimTarget = target;
    public void Move(MoveControl mode) => m_MoveMode = mode;
    public void SetRotateCDCall(float cd) => rotateCDTimer = cd;

    /// <summary>
    /// Without a controller neither this nor EndTeleport does anything, whereas Reset still places
    /// the unit.
    /// </summary>
    public void StartTeleport() => moveCtrl?.OnStartTeleport(this);
    public void EndTeleport(Vector3 pos, Vector3 face) => moveCtrl?.OnEndTeleport(this, pos, face);

    /// <summary>Puts the unit somewhere at once.</summary>
    public void Reset(Vector3 pos, float faceAngle)
    {
        // The destination and the wanted facing stay, so a hull with a standing destination sets
        // off for it again from the new place.
        _aimTarget = null;
        slowing = 0;
        // The controller goes first because one with an avoidance agent must move that agent along
        // with the unit.
        if (moveCtrl is not null) moveCtrl.OnReset(this, pos, faceAngle);
        else Place(pos, faceAngle);
    }

    /// <summary>Forgets the commands of an earlier life.</summary>
    public void Reinit()
    {
        moveToDestPos = default;
        m_FaceToDir = default;
        _aimTarget = null;
        rotateCDTimer = 0;
        slowing = 0;
        _inTeleport = false;
        Rest();
        if (Alive(unitTargetFinder)) unitTargetFinder.Set(null);
        BlockEnable(true);
        TurnEnable(false);
        flameCtrl.Reset();
    }

    public void BlockEnable(bool yes) => moveCtrl?.OnBlockEnable(this, yes);
    public bool IsBlockEnable() => moveCtrl is { blockEnable: true };
    public void TurnEnable(bool yes) => moveCtrl?.OnTurnEnable(this, yes);

    public bool RotateToDir(Vector3 dstDir) => RotateToDir(dstDir, 0.001f, 1);

    /// <summary>Turns the unit by this frame's step and tells whether it faces the direction.</summary>
    public bool RotateToDir(Vector3 dstDir, float diffAllow, float speedScale)
    {
        var unit = m_myUnit!;
        var angle = KestDir2D.DirToAngle(dstDir);
        // Tested before the cooldown, so a hull that already faces its way may drive on while it
        // can't turn.
        if (MathF.Abs(Angle.Between(unit.rotateZ, angle)) < diffAllow) return true;
        if (rotateCDTimer > 0) return false;
        // At a rotate speed of 90, a scale of 1 and a frame of 0.02 s the step is 1.8.
        KestDir2D.RotateToAngle(angle, engine.rotateSpeedBuffed * speedScale * Time.step, ref unit.rotateZ);
        unit.sceneObject.angles = new Vector3(0, 0, unit.rotateZ);
        // Tested again after the turn, so the frame that completes it already returns true.
        return MathF.Abs(Angle.Between(unit.rotateZ, angle)) < diffAllow;
    }

    /// <summary>
    /// True without a finder, as there is nothing to turn. During the cooldown the finder is still
    /// called, but with a speed of 0; it gets the rate itself, not a frame's step.
    /// </summary>
    public bool RotateToTarget() =>
        !Alive(unitTargetFinder) || unitTargetFinder.RotateToTarget(rotateCDTimer > 0 ? 0 : engine.rotateSpeedBuffed);

    /// <summary>Reports that it stands.</summary>
    internal void Rest()
    {
        inMoving = false;
        isBlocked = false;
        speed = 0;
        velocity = default;
    }

    private void Place(Vector3 pos, float faceAngle)
    {
        _inTeleport = false;
        m_myUnit!.sceneObject.angles = new Vector3(0, 0, faceAngle);
        m_myUnit.sceneObject.position = pos;
    }

    protected override void OnStart()
    {
        Rest();
        if (m_myUnit == null) return;
        // The flames must be in flameCtrl before it is broadcast below.
        flameCtrl.AddEffect(sceneObject, m_myUnit.faction, m_myUnit.model!);
        if (m_myUnit.hideFlagMoveEnable) sceneObject.Broadcast("MC_SetSpeed", engine.moveSpeed);
        sceneObject.Broadcast("MC_GetFlameEffect", flameCtrl);
        if (!m_myUnit.hideFlagMoveEnable) return;
        moveCtrl = CreateMoveCtrl(m_myUnit);
        moveCtrl.OnInit(this);
    }

    private static MoveCtrl CreateMoveCtrl(Unit unit)
    {
        // Comes first, so outside a battle the movement class doesn't matter.
        if (!Common.isInBattle) return new MoveCtrlNoBattle();
        var type = unit.engine.moveType;
        // An assembled unit gets an assemble controller whatever its class, unless that is Fixed;
        // a Light one, for example, never reaches the switch, whose default serves simple Heavy,
        // Middle, Light and Mini units.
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
        // DriftOn runs in each unpaused frame of dying, and its false ends the step before the
        // controller can move the unit.
        if (m_myUnit.isDie && !DriftOn(m_myUnit)) return;
        if (_inTeleport) return;
        // Counted down before the controller runs, so the hull can turn in the very frame in which
        // the time is up: 0.05 s at 0.02 s a frame blocks two frames, not the third. It stands
        // still during a teleport.
        rotateCDTimer = MathF.Max(rotateCDTimer - Time.step, 0);
        if (m_myUnit.isForbidMove) moveCtrl.OnUpdateStop(this);
        else moveCtrl.OnUpdate(this);
    }

    /// <summary>A dying unit stops where it is, only small craft and special ones drift on.</summary>
    private bool DriftOn(Unit unit)
    {
        _aimTarget = null;
        moveCtrl!.OnFree(this);
        // Either a Mini or Special movement class or a Mini defence is enough to drift on.
        if (engine.moveType is not (MoveType.Mini or MoveType.Special) && unit.defenceType != DefenceType.Mini) return false;
        // The Mini movement class keeps its speed; the others that drift lose theirs bit by bit.
        if (!engine.disableSpeedBuff && engine.moveType != MoveType.Mini) SlowDown();
        return true;
    }

    /// <summary>Loses half of its base speed in a second.</summary>
    private void SlowDown()
    {
        slowing += engine.moveSpeed * 0.5f * Time.step;
        // Only whole numbers are taken off and the rest is carried over: a base speed of 40 at
        // 0.02 s a frame gives 0.4, 0.8, then 1.2, which takes off 1 and keeps 0.2.
        var step = Numbers.Truncate(slowing);
        slowing -= step;
        // What still separates the added speed from minus the base speed. The clamp below ends the
        // slowing exactly there, where base and addition cancel out.
        var left = -engine.moveSpeed - engine._moveSpeedBuffAdd;
        engine._moveSpeedBuffAdd += Math.Clamp(left, -step, step);
    }

    protected override void OnDestroy()
    {
        if (Alive(unitTargetFinder)) unitTargetFinder.OnDelete();
        if (m_myUnit == null) return;
        m_myUnit.RegFaceTo(FaceTo, false);
        m_myUnit.RegMoveTo(MoveTo, false);
        m_myUnit.RegAimTarget(AimTarget, false);
    }

    public void MC_CalAttributeAtPart()
    {
        part = sceneObject.Get<Part>()!;
        m_myUnit = part.unit;
        var (values, levelUp, starUp) = partAttributes;
        unitSubInfo.Load(values, levelUp, starUp, part);
        engineSubInfo.Load(values, levelUp, starUp, part);
        shieldSubInfo.Load(values, levelUp, starUp, part);
        // Without a unit the values are loaded all the same, since ValuesForShow needs them.
        if (m_myUnit != null) AddTo(m_myUnit, isShieldMain: false);
    }

    public void MC_CalAttributeAtUnit()
    {
        var unit = sceneObject.Get<Unit>()!;
        m_myUnit = unit;
        part = sceneObject.Get<Part>()!;
        var (values, levelUp, starUp) = SimpleUnitAttributes(unit, PartType.MainFrame);
        shieldSubInfo.Load(values, levelUp, starUp, part);
        unitSubInfo.Load(values, levelUp, starUp, part);
        engineSubInfo.Load(values, levelUp, starUp, part);
        AddTo(unit, isShieldMain: true);
        unit.RegAimTarget(AimTarget, true);
        // This can run again on the same hull, so the former finder is released before a new one
        // takes its place.
        if (Alive(unitTargetFinder)) unitTargetFinder.OnDelete();
        unitTargetFinder = TargetFinders.ForUnit(SimpleUnitDefine.GetUnitTargetFinder(unit.unitName));
        if (Alive(unitTargetFinder)) unitTargetFinder.OnNew(unit);
    }

    /// <summary>
    /// Expects the part field and the three sub infos to be filled already, as it passes them on to
    /// the unit's totals.
    /// </summary>
    private void AddTo(Unit unit, bool isShieldMain)
    {
        unit.RegFaceTo(FaceTo, true);
        unit.RegMoveTo(MoveTo, true);
        unit.mainInfo.LoadChar(part);
        unit.engineInfo.LoadChar(part);
        unit.mainInfo.Add(unitSubInfo, true);
        unit.engineInfo.Add(engineSubInfo, true);
        unit.shieldInfo.Add(shieldSubInfo, isShieldMain);
    }

    public void MC_WriteInfoText(PartInfoCollector collector)
    {
        var (main, move) = m_myUnit != null ? (m_myUnit.mainInfo, m_myUnit.engineInfo) : ValuesForShow();
        main.ToInfoText(collector);
        move.ToInfoText(collector);
    }

    /// <summary>
    /// Builds the totals of a hull without a unit in fresh objects, from the table entry under its
    /// name, its own values and its part.
    /// </summary>
    private (UnitMainInfo, EngineMainInfo) ValuesForShow()
    {
        var main = new UnitMainInfo();
        var move = new EngineMainInfo();
        main.LoadInfo(PartDefine.GetInfo(name), null);
        main.Add(unitSubInfo, true);
        main.LoadChar(part);
        main.SumChar();
        move.LoadInfo(PartDefine.GetInfoEngine(name));
        move.LoadChar(part);
        move.Add(engineSubInfo, true);
        move.moveSpeed.SumChar();
        return (main, move);
    }
}
