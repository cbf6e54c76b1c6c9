namespace Game;

/// <content>The orders that it gives to its unit.</content>
public partial class QXUnitAI
{
    /// <summary>Straight ahead to the enemy's base.</summary>
    protected Vector3 laneEnd => new(unit.sceneObject.position.x, moveEndPosY);

    /// <summary>1 for who travels up the field, -1 for who travels down.</summary>
    protected int forward => moveEndPosY > 0 ? 1 : -1;

    public virtual void UnitAttack(Unit target) => Engage(target, advances: false);

    public virtual void UnitMoveTo(Vector3 destPos) => DriveTo(destPos);

    /// <summary>Waits, and turns to a direction whose z is above 0.</summary>
    public virtual void UnitIdle(Vector3 faceDir)
    {
        UnitIdle();
        if (faceDir.z > 0) unit.AimTo(faceDir);
    }

    public virtual void UnitIdle()
    {
        Halt();
        Disengage();
    }

    private void DriveTo(Vector3 destPos)
    {
        Disengage();
        unit.MoveTo(KestMath.Z(destPos, 1));
    }

    /// <summary>Stops the unit and leaves its weapons as they are.</summary>
    protected void Halt() => unit.MoveTo(default);

    protected void Advance() => AdvanceTo(moveEndPosY);
    protected void AdvanceTo(float y) => unit.MoveTo(new Vector3(unit.sceneObject.position.x, y, 1));

    /// <summary>Stops and fires at a target; without one it waits or goes on.</summary>
    protected void Engage(Unit? target, bool advances)
    {
        LockOn(target);
        unit.FireIf(target != null);
        if (target == null && advances) Advance();
        else Halt();
    }

    /// <summary>
    /// Stands, and fires wherever its weapons point or holds its fire. Returns true, so that a command can go on with it.
    /// </summary>
    protected bool StandAndFire(bool fires)
    {
        Halt();
        unit.FireIf(fires);
        return true;
    }

    /// <summary>Stands or advances, and leaves its weapons as they are. Returns true, so that a command can go on with it.</summary>
    protected bool StopOrGoOn(bool stops)
    {
        if (stops) Halt();
        else Advance();
        return true;
    }

    protected void LockOn(Unit? target)
    {
        unit.targetLocked = target;
        unit.AimTarget(target);
    }

    /// <summary>Forgets its target and stops firing.</summary>
    protected void Disengage()
    {
        LockOn(null);
        unit.Fire(FireControl.Release);
    }

    private static float Square(float value) => value * value;
}
