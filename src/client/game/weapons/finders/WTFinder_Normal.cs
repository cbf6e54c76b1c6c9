/*
 * Holds one target for a slot weapon and limits how often it is reconsidered. Find runs Search,
 * first for heavy ships if the weapon prefers them, and Search keeps curTarget or lets FindNearest
 * replace it. Set offers the unit's locked target, which yields to a living one held recently or
 * still near. Both change the target through Take, so the aim tolerance used by the rotate methods
 * always belongs to it. OnNew must come first.
 */
namespace Game;

/// <summary>
/// Chooses for a weapon in a slot: whoever is near and in front, and no structure while there are ships. Slow and heavy weapons look for
/// heavy ships first.
/// </summary>
public sealed class WTFinder_Normal : IWeaponTargetFinder
{
    private const float keepTime = 0.25f;
    private const float keepTimeStructure = 0.15f;
    private const float keepTimeLocked = 0.2f;

    /// <summary>Seconds between two searches without a target.</summary>
    private const float searchPause = 0.15f;

    private const float frontAngle = 90;

    private Unit? curTarget;
    private Unit myUnit = null!;
    private SceneObject shooter = null!;
    private Weapon weapon = null!;
    private float targetRadius, targetAngleDiff;

    /// <summary>When it last searched for any target, and for a heavy one.</summary>
    private float _time = -1, _timeHeavy = -1;

    /// <summary>
    /// Read from the weapon at each use, so a changed range counts from the next check.
    /// </summary>
    private float reach => weapon.fireDistanceBuffed;

    private bool prefersHeavy => weapon.weaponInfo!.attackModeDesc switch
    {
        AttackModeDesc.Slow => true,
        AttackModeDesc.DPC => weapon.part.partSub == PartSub.WeaponHeavy,
        _ => false,
    };

    public void OnNew(Unit? unit, SceneObject shooter, Weapon weapon)
    {
        myUnit = unit!;
        this.shooter = shooter;
        this.weapon = weapon;
    }

    public void OnDelete() { }
    public Unit? GetTarget() => curTarget;

    public Unit? Find()
    {
        // Both searches share curTarget but have their own timers. The heavy one may hand back a
        // light target that is already held, and that ends Find too.
        if (prefersHeavy && Search(ref _timeHeavy, heavyOnly: true) is { isAlive: true } heavy) return heavy;
        return Search(ref _time, heavyOnly: false);
    }

    public Unit? Set(Unit target)
    {
        if (curTarget != null && curTarget.isAlive)
        {
            // With the last search at 10.0, the held target stays until 10.2 without any check of
            // distance.
            if (Time.now < _time + keepTimeLocked) return curTarget;
            // Measured from the unit, not from the weapon's slot. Being near renews the timer that
            // the ordinary search uses as well.
            if (IsNear(curTarget, myUnit.position))
            {
                _time = Time.now;
                return curTarget;
            }
        }
        // A refusal returns null but leaves curTarget as it was.
        if (!IsInReach(target) || !IsInArc(target)) return null;
        Take(target);
        return target;
    }

    public bool RotateToTarget(float rotateSpeed) => curTarget == null || !curTarget.isAlive
        || TargetFinderHelper.RotateToTarget(curTarget.position, targetRadius, targetAngleDiff, shooter, rotateSpeed);

    public bool VirtualRotateToTarget(float rotateSpeed, Vector3 position, ref float heading) => curTarget == null || !curTarget.isAlive
        || TargetFinderHelper.RotateToTarget(ref heading, curTarget.position, targetRadius, targetAngleDiff, rotateSpeed, position);

    /// <summary>Looks for something better than the present target, if that isn't good enough.</summary>
    private Unit? Search(ref float time, bool heavyOnly)
    {
        var mayStay = false;
        if (curTarget != null && curTarget.isAlive)
        {
            if (Keeps(curTarget, ref time, heavyOnly)) return curTarget;
            var isLightInReach = heavyOnly && !IsHeavy(curTarget) && IsInArc(curTarget) && IsNear(curTarget, shooter.position);
            // Such a target is poor but usable: it gives way to a better find, yet isn't dropped
            // when there is none.
            mayStay = curTarget.isSpecial || isLightInReach;
        }
        else if (curTarget == null && time > 0 && Time.now < time + searchPause) return null;
        time = Time.now;
        var found = FindNearest(heavyOnly, structures: false);
        if (found == null && !mayStay) found = FindNearest(heavyOnly, structures: true);
        // With nothing found and nothing worth holding, this stores null, which clears a dead or
        // lost target and starts the search pause.
        if (found != null || !mayStay) Take(found);
        return curTarget;
    }

    /// <summary>A structure is only good until there is a ship, and a light ship until there is a heavy one.</summary>
    private bool Keeps(Unit target, ref float time, bool heavyOnly)
    {
        if (!IsInArc(target)) return false;
        // Reach isn't checked within this time. After a search at 10.0, a structure is held until
        // 10.15 and a ship until 10.25; at 10.2 only the ship stays unquestioned.
        if (Time.now < time + (target.isSpecial ? keepTimeStructure : keepTime)) return true;
        if (target.isSpecial || (heavyOnly && !IsHeavy(target)) || !IsNear(target, shooter.position)) return false;
        // Restarting the timer spares a target that is still good from the distance check for
        // another period.
        time = Time.now;
        return true;
    }

    /// <summary>The nearest one in front, or else behind.</summary>
    private Unit? FindNearest(bool heavyOnly, bool structures)
    {
        (Unit? unit, float distance) front = (null, float.MaxValue);
        (Unit? unit, float distance) rear = (null, float.MaxValue);
        foreach (var unit in UnitManager.GetUnits(1 - myUnit.playerId))
        {
            if (unit == null || !unit.isAlive || unit.isSpecial != structures) continue;
            if ((heavyOnly && !IsHeavy(unit)) || !IsInReach(unit)) continue;
            var angle = AngleOf(unit);
            // The range spans both sides of the slot's direction: with 240, units at 120 or more
            // are out, one at 100 is rear and one at 80 is front.
            if (angle >= weapon.weaponSlotRotateRange / 2) continue;
            var distance = (unit.position - shooter.position).lengthSquared;
            // The reference picks which pair the next line compares and overwrites, so front and
            // rear keep separate nearest units.
            ref var nearest = ref angle > frontAngle ? ref rear : ref front;
            if (distance < nearest.distance) nearest = (unit, distance);
        }
        return front.unit.Living() ?? rear.unit;
    }

    private void Take(Unit? target)
    {
        curTarget = target;
        TargetFinderHelper.CalcAimRadius(target, out targetRadius, out targetAngleDiff);
    }

    private bool IsNear(Unit unit, Vector3 from) => KestDir2D.DistanceLessThan(unit.position, from, reach);
    private bool IsInArc(Unit unit) => AngleOf(unit) < weapon.weaponSlotRotateRange / 2;
    private bool IsInReach(Unit unit) => (unit.position - shooter.position).lengthSquared < reach * reach;
    private float AngleOf(Unit unit) => KestDir2D.Angle(unit.position - shooter.position, weapon.weaponSlotRotate);

    private static bool IsHeavy(Unit unit) =>
        unit.isAssemblyUnit || unit.unitType == UnitType.SuperShip || unit.unitSize > UnitSize.Middle
            || unit.defenceType > DefenceType.Middle;
}
