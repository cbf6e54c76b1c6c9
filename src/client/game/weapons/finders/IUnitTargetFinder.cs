namespace Game;

/// <summary>Aims a unit that turns as a whole.</summary>
public interface IUnitTargetFinder
{
    void OnNew(Unit unit);
    void OnDelete();
    void Set(Unit? target);

    /// <summary>Whether the unit faces its target; only asked while there is one.</summary>
    bool CanFire();

    /// <summary>Turns the unit by this frame's step; true when it faces the target or has none.</summary>
    bool RotateToTarget(float rotateSpeed);

    /// <summary>Turns a heading instead of the unit.</summary>
    bool VirtualRotateToTarget(float rotateSpeed, Vector3 position, ref float heading);

    Unit? GetTarget();
}
