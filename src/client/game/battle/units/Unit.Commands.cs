namespace Game;

/// <content>The orders of its AI, which it hands on to hull and weapons.</content>
public abstract partial class Unit
{
    private event UnitFireDelegate? onFire;
    private event UnitMoveDelegate? onMove;
    private event UnitFaceToDelegate? onFaceTo;
    private event UnitMoveToDelegate? onMoveTo;
    private event UnitAimToDelegate? onAimTo;
    private event UnitAimTargetDelegate? onAimTarget;

    private bool takesCommands => isAlive && !inTelport;

    /// <summary>Hulls and weapons subscribe at every recalculation, and never twice.</summary>
    public void RegFire(UnitFireDelegate call, bool isReg)
    {
        onFire -= call;
        if (isReg) onFire += call;
    }

    public void RegMove(UnitMoveDelegate call, bool isReg)
    {
        onMove -= call;
        if (isReg) onMove += call;
    }

    public void RegFaceTo(UnitFaceToDelegate call, bool isReg)
    {
        onFaceTo -= call;
        if (isReg) onFaceTo += call;
    }

    public void RegMoveTo(UnitMoveToDelegate call, bool isReg)
    {
        onMoveTo -= call;
        if (isReg) onMoveTo += call;
    }

    public void RegAimTo(UnitAimToDelegate call, bool isReg)
    {
        onAimTo -= call;
        if (isReg) onAimTo += call;
    }

    public void RegAimTarget(UnitAimTargetDelegate call, bool isReg)
    {
        onAimTarget -= call;
        if (isReg) onAimTarget += call;
    }

    public void Fire(FireControl fire)
    {
        if (takesCommands) onFire?.Invoke(fire);
    }

    public void FaceTo(Vector3 dir)
    {
        if (takesCommands) onFaceTo?.Invoke(dir);
    }

    public virtual void AimTo(Vector3 dir)
    {
        if (takesCommands) onAimTo?.Invoke(dir);
    }

    public void AimTarget(Unit? target)
    {
        if (takesCommands) onAimTarget?.Invoke(target);
    }

    /// <summary>Also heeded before the unit is valid.</summary>
    public void Move(MoveControl mode)
    {
        if (!inTelport) onMove?.Invoke(mode);
    }

    /// <summary>
    /// A z of 1 means go to the point, 0 stop, below 0 stop with the flames shut down; heeded also before the unit is valid.
    /// </summary>
    public void MoveTo(Vector3 destPos)
    {
        if (!inTelport) onMoveTo?.Invoke(destPos);
    }

    /// <summary>A weapon tells of a shot, or of the start or end of sustained fire.</summary>
    public void OnFire(Weapon weapon, bool sustained, bool startOrEnd) => buffList.OnFire(weapon, sustained, startOrEnd);
}
