namespace Game;

/// <summary>What exactly an attack touches, and where. Whoever attacks keeps one and fills it anew for each hit.</summary>
public sealed partial class TargetPick
{
    public Vector2 point;
    public Vector2 normal;

    /// <summary>Picked from inside the target, without a point on its rim.</summary>
    public bool inner;

    public Shield? shield;

    /// <summary>The simple unit that was touched.</summary>
    public Unit? unit;

    /// <summary>The part of an assembled unit that was touched.</summary>
    public Part? part;

    /// <summary>The unit that owns what was touched; only while it is alive.</summary>
    public Unit? ownUnit;

    /// <summary>The owner that was found dead.</summary>
    public Unit? invalidUnit;

    public bool pickedButInvalid => invalidUnit != null;
    public bool pickedAnValid => ownUnit != null;
    public bool picked => pickedButInvalid || pickedAnValid;
    public bool isAlive => ownUnit != null && ownUnit.isAlive;
    public bool isNone => !isAlive;

    public static implicit operator bool(TargetPick pick) => !pick.isNone;

    public void Clear()
    {
        shield = null;
        unit = null;
        part = null;
        ownUnit = null;
    }

    /// <summary>For a hit that comes later, when this pick has been filled anew.</summary>
    public void CopyTo(TargetPick other)
    {
        (other.point, other.normal) = (point, normal);
        other.inner = inner;
        other.shield = shield;
        other.unit = unit;
        other.part = part;
        other.ownUnit = ownUnit;
        other.invalidUnit = invalidUnit;
    }

    /// <summary>Whether a live target is picked; the pick of a dead one is emptied.</summary>
    public bool Check()
    {
        if (isAlive) return true;
        invalidUnit = ownUnit;
        Clear();
        return false;
    }

    /// <summary>Moves the pick to the unit's working shield, if it has one.</summary>
    public bool ToShield()
    {
        if ((unit == null && part == null) || !HasWorkingShield(ownUnit!)) return false;
        shield = ownUnit!.shield;
        unit = null;
        part = null;
        return true;
    }

    /// <summary>Moves the pick from the shield to the unit behind it.</summary>
    public void ToUnit()
    {
        if (isAlive) PickHull(ownUnit!);
    }

    public void RandomPoint(Vector2 direction, float distance) => point += direction * (distance * EngineRandom.value);

    private static bool HasWorkingShield(Unit unit) => unit.shield != null && unit.shield.IsWork();

    /// <summary>An assembled unit is hit at its root part.</summary>
    private bool PickHull(Unit target)
    {
        shield = null;
        unit = null;
        part = null;
        if (target is AssembleUnit assembled) part = assembled.rootPart;
        else if (target is not MarkerUnit) unit = target;
        return unit != null || part != null;
    }
}
