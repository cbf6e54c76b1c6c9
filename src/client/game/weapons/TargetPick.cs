namespace Game;

/// <summary>What exactly an attack touches, and where. Whoever attacks keeps one and fills it anew for each hit.</summary>
public sealed class TargetPick
{
    private const string shieldTag = "Shield", unitTag = "Unit", partTag = "Part";

    /// <summary>Where hulls are hit, as a share of their radius.</summary>
    private const float hullPoint = 0.9f;

    /// <summary>Filled anew by each ray.</summary>
    private static readonly Hit[] hits = new Hit[256];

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

    public bool From(in Hit hit)
    {
        inner = false;
        return Touch(hit.collider) && At(hit.point, hit.normal);
    }

    public bool From(in Contact contact) => Touch(contact.other) && At(contact.point, contact.normal);

    /// <summary>Picks a point on the side of the attacker, or anywhere inside.</summary>
    public bool From(Collider collider, Vector3 attackFromPos, bool randomPoint, float pointDisFactor)
    {
        inner = false;
        if (!Touch(collider)) return false;
        if (ownUnit == null) return Check();
        return Near(attackFromPos, randomPoint, hullPoint, shield != null ? RadiusOf(shield) : ownUnit.boundRadius);
    }

    /// <summary>Picks the unit's working shield, else its hull; with a factor below 0 the point lies at a random distance.</summary>
    public bool From(Unit? targetUnit, Vector3 attackFromPos, bool randomPoint, float pointDisFactor)
    {
        if (!Pick(targetUnit)) return false;
        inner = false;
        var factor = pointDisFactor < 0 && !randomPoint ? EngineRandom.Range(0.7f, 1.2f) : pointDisFactor;
        return shield != null
            ? Near(attackFromPos, randomPoint, factor, RadiusOf(shield))
            : Near(attackFromPos, randomPoint, hullPoint, targetUnit!.boundRadius);
    }

    public bool FromInner(Unit? targetUnit)
    {
        if (!Pick(targetUnit)) return false;
        inner = true;
        return At(targetUnit!.position, Vector2.zero);
    }

    /// <summary>The same as <see cref="From(in Hit)"/>, but only for what belongs to one unit.</summary>
    public bool IsTarget(Unit targetUnit, in Hit hit)
    {
        inner = false;
        if (Touch(hit.collider) && ownUnit == targetUnit) return At(hit.point, hit.normal);
        Clear();
        return false;
    }

    public bool IsTarget_OnlyMain(Unit targetUnit, in Hit hit)
    {
        if (hit.collider.sceneObject.tag != shieldTag) return IsTarget(targetUnit, hit);
        Clear();
        return false;
    }

    /// <summary>Finds one unit along a ray that passes through all others; its working shield is picked before its hull.</summary>
    public bool PickAppointed(Unit targetUnit, Vector3 from, Vector3 direction, float length)
    {
        foreach (ref readonly var hit in Cast(targetUnit, from, direction, length))
        {
            if (!IsTarget(targetUnit, hit)) continue;
            if (shield != null) return shield.IsWork();
            ToShield();
            return true;
        }
        return false;
    }

    public bool PickAppointed_IgnoreShield(Unit targetUnit, Vector3 from, Vector3 direction, float length)
    {
        foreach (ref readonly var hit in Cast(targetUnit, from, direction, length))
            if (IsTarget_OnlyMain(targetUnit, hit)) return true;
        return false;
    }

    private static ReadOnlySpan<Hit> Cast(Unit target, Vector3 from, Vector3 direction, float length) =>
        hits.AsSpan(0, Contacts.Ray(from, direction, length, LayerManager.GetLayer(target).unitMask, hits));

    /// <summary>Finds what a collider belongs to; false when that can't be attacked.</summary>
    private bool Touch(Collider collider)
    {
        Clear();
        var touched = collider.sceneObject;
        switch (touched.tag)
        {
            case shieldTag:
                shield = touched.Get<Shield>();
                ownUnit = shield!.unit;
                return true;
            case unitTag:
                ownUnit = unit = touched.Get<Unit>();
                return true;
            case partTag:
                part = touched.Get<Part>();
                ownUnit = part!.unit;
                return true;
            default:
                return false;
        }
    }

    private bool Pick(Unit? target)
    {
        Clear();
        if (target == null) return false;
        if (HasWorkingShield(target)) shield = target.shield;
        else if (!PickHull(target)) return false;
        ownUnit = target;
        return true;
    }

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

    private bool At(Vector2 point, Vector2 normal)
    {
        (this.point, this.normal) = (point, normal);
        return Check();
    }

    private bool Near(Vector2 attackFromPos, bool randomPoint, float factor, float radius)
    {
        Vector2 center = ownUnit!.position;
        var towards = (attackFromPos - center).normalized;
        return At(center + (randomPoint ? EngineRandom.insideUnitCircle : towards * factor) * radius, towards);
    }

    private static float RadiusOf(Shield shield) => Math.Min(shield.shieldRadiusX, shield.shieldRadiusY);
}
