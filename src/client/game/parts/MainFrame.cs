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

    public readonly FlameCtrl m_FlameCtrl = new();
    public bool _inTeleport;
    public MoveCtrl? moveCtrl;

    /// <summary>Seconds during which the hull may not turn.</summary>
    public float rotateCDTimer;

    public IUnitTargetFinder? unitTargetFinder;

    public bool inMoving { get; set; }

    /// <summary>Other units keep the hull from moving on.</summary>
    public bool isBlocked { get; set; }

    public Vector3 velocity { get; set; }
    public float speed { get; set; }
    public FlameCtrl flameCtrl => m_FlameCtrl;
    public Engine engine => m_myUnit!.engine;

    public void MC_CalAttributeAtPart() => throw new NotImplementedException();
    public void MC_CalAttributeAtUnit() => throw new NotImplementedException();
    public void MC_WriteInfoText(PartInfoCollector collector) => throw new NotImplementedException();

    public void MoveTo(Vector3 destPos) => throw new NotImplementedException();
    public void FaceTo(Vector3 dir) => throw new NotImplementedException();
    public void AimTarget(Unit? target) => _aimTarget = target;
    public void Move(MoveControl mode) => m_MoveMode = mode;
    public void SetRotateCDCall(float cd) => rotateCDTimer = cd;

    public void StartTeleport() => moveCtrl?.OnStartTeleport(this);
    public void EndTeleport(Vector3 pos, Vector3 face) => moveCtrl?.OnEndTeleport(this, pos, face);
    public void Reset(Vector3 pos, float faceAngle) => throw new NotImplementedException();

    public void BlockEnable(bool yes) => moveCtrl?.OnBlockEnable(this, yes);
    public bool IsBlockEnable() => moveCtrl is { blockEnable: true };
    public void TurnEnable(bool yes) => moveCtrl?.OnTurnEnable(this, yes);

    public bool RotateToDir(Vector3 dstDir) => RotateToDir(dstDir, 0.001f, 1);

    /// <summary>Turns the unit by this frame's step and tells whether it faces the direction.</summary>
    public bool RotateToDir(Vector3 dstDir, float diffAllow, float speedScale) => throw new NotImplementedException();

    public bool RotateToTarget() => throw new NotImplementedException();
}
