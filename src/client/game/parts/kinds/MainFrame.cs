using Engine = Game.Parts.Engine;

namespace Game;

/// <summary>The hull: takes the movement commands of its unit and lets a movement controller carry them out.</summary>
public partial class MainFrame : PartImp
{
    /// <summary>How far the shield reaches beyond the model.</summary>
    [Authored] public float shieldBoundExtend = 100;

    [Authored] public Vector3 shieldCenterOffset;

    public Part? part;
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
    public bool _inTeleport;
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
    public Engine engine => m_myUnit!.engine;

    public void MoveTo(Vector3 destPos) =>
        moveToDestPos = destPos.z > 0 ? destPos : new Vector3(moveToDestPos.x, moveToDestPos.y, destPos.z);

    public void FaceTo(Vector3 dir) => m_FaceToDir = dir.z > 0 ? dir : new Vector3(m_FaceToDir.x, m_FaceToDir.y);
    public void AimTarget(Unit? target) => _aimTarget = target;
    public void Move(MoveControl mode) => m_MoveMode = mode;
    public void SetRotateCDCall(float cd) => rotateCDTimer = cd;

    public void StartTeleport() => moveCtrl?.OnStartTeleport(this);
    public void EndTeleport(Vector3 pos, Vector3 face) => moveCtrl?.OnEndTeleport(this, pos, face);

    /// <summary>Puts the unit somewhere at once.</summary>
    public void Reset(Vector3 pos, float faceAngle)
    {
        _aimTarget = null;
        slowing = 0;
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
        if (MathF.Abs(Angle.Between(unit.rotateZ, angle)) < diffAllow) return true;
        if (rotateCDTimer > 0) return false;
        KestDir2D.RotateToAngle(angle, engine.rotateSpeedBuffed * speedScale * Time.step, ref unit.rotateZ);
        unit.sceneObject.angles = new Vector3(0, 0, unit.rotateZ);
        return MathF.Abs(Angle.Between(unit.rotateZ, angle)) < diffAllow;
    }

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
}
