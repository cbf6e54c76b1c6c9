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

    /// <summary>Who owns what was touched; only while alive.</summary>
    public Unit? ownUnit;

    /// <summary>The owner that was found dead.</summary>
    public Unit? invalidUnit;

    public bool pickedButInvalid => invalidUnit != null;
    public bool pickedAnValid => ownUnit != null;
    public bool picked => pickedButInvalid || pickedAnValid;
    public bool isAlive => ownUnit is { isAlive: true };
    public bool isNone => !isAlive;

    public static implicit operator bool(TargetPick pick) => !pick.isNone;

    public void Clear() => (shield, unit, part, ownUnit) = (null, null, null, null);
    public bool Check() => throw new NotImplementedException();

    public bool From(in Hit hit) => throw new NotImplementedException();
    public bool From(in Contact contact) => throw new NotImplementedException();
    public bool From(Collider collider, Vector3 attackFromPos, bool randomPoint, float pointDisFactor) => throw new NotImplementedException();
    public bool From(Unit? targetUnit, Vector3 attackFromPos, bool randomPoint, float pointDisFactor) => throw new NotImplementedException();
    public bool FromInner(Unit? targetUnit) => throw new NotImplementedException();

    public bool IsTarget(Unit targetUnit, in Hit hit) => throw new NotImplementedException();
    public bool IsTarget_OnlyMain(Unit targetUnit, in Hit hit) => throw new NotImplementedException();
    public bool PickAppointed(Unit targetUnit, Vector3 from, Vector3 direction, float length) => throw new NotImplementedException();
    public bool PickAppointed_IgnoreShield(Unit targetUnit, Vector3 from, Vector3 direction, float length) => throw new NotImplementedException();

    /// <summary>Moves the pick to the unit's working shield, if it has one.</summary>
    public bool ToShield() => throw new NotImplementedException();

    /// <summary>Moves the pick from the shield to the unit behind it.</summary>
    public void ToUnit() => throw new NotImplementedException();

    public void RandomPoint(Vector2 direction, float distance) => point += direction * (distance * EngineRandom.value);
}
