namespace Game;

/// <summary>Chooses the target of a weapon in a slot and turns the weapon towards it.</summary>
public interface IWeaponTargetFinder
{
    void OnNew(Unit? unit, SceneObject shooter, Weapon weapon);
    void OnDelete();

    /// <summary>Takes the unit's locked target if the weapon can reach it, or keeps its own.</summary>
    Unit? Set(Unit target);

    Unit? Find();

    /// <summary>Turns the weapon by this frame's step; true when it is on target or has none.</summary>
    bool RotateToTarget(float rotateSpeed);

    /// <summary>Turns a heading instead of the weapon.</summary>
    bool VirtualRotateToTarget(float rotateSpeed, Vector3 position, ref float heading);

    Unit? GetTarget();
}
