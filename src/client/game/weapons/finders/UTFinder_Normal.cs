/*
 * Keeps the target given through Set together with its aim tolerance, and turns the unit by way of
 * TargetFinderHelper. It does no searching of its own. OnNew must supply the unit before any
 * turning or CanFire.
 */
namespace Game;

/// <summary>Aims a unit whose weapons can't turn: turns all of it to the target that it was given.</summary>
public sealed class UTFinder_Normal : IUnitTargetFinder
{
    private Unit? curTarget;
    private Unit myUnit = null!;
    private float targetRadius, targetAngleDiff;

    public void OnNew(Unit unit) => myUnit = unit;
    public void OnDelete() { }

    public void Set(Unit? target)
    {
        // The tolerance of a very large target is partly random, so setting the same target again
        // must not roll it anew.
        if (ReferenceEquals(target, curTarget)) return;
        curTarget = target;
        TargetFinderHelper.CalcAimRadius(target, out targetRadius, out targetAngleDiff);
    }

    public bool CanFire() => TargetFinderHelper.IsAimInTarget(curTarget!.position, targetRadius, targetAngleDiff, myUnit.sceneObject);

    /// <summary>
    /// A dead target counts as none: the answer is true and the unit doesn't turn.
    /// </summary>
    public bool RotateToTarget(float rotateSpeed) => curTarget == null || !curTarget.isAlive
        || TargetFinderHelper.RotateToTarget(curTarget.position, targetRadius, targetAngleDiff, myUnit, rotateSpeed);

    public bool VirtualRotateToTarget(float rotateSpeed, Vector3 position, ref float heading) => curTarget == null || !curTarget.isAlive
        || TargetFinderHelper.RotateToTarget(ref heading, curTarget.position, targetRadius, targetAngleDiff, rotateSpeed, position);

    public Unit? GetTarget() => curTarget;
    public float GetTargetRadius() => targetRadius;
    public float GetTargetAngleDiff() => targetAngleDiff;
}
