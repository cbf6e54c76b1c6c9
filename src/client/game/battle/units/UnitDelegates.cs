namespace Game;

/// <summary>Hears that a unit has died.</summary>
public delegate void UnitDieDelegate(Unit unit);

/// <summary>A weapon's way to hear a unit's order to fire.</summary>
public delegate void UnitFireDelegate(FireControl fire);

/// <summary>A hull's way to hear a unit's order to drive or turn.</summary>
public delegate void UnitMoveDelegate(MoveControl mode);

/// <summary>A hull's way to hear a unit's order to face a direction.</summary>
public delegate void UnitFaceToDelegate(Vector3 dir);

/// <summary>A hull's way to hear a unit's order to go to a point.</summary>
public delegate void UnitMoveToDelegate(Vector3 destPos);

/// <summary>A weapon's way to hear a unit's order to aim in a direction.</summary>
public delegate void UnitAimToDelegate(Vector3 dir);

/// <summary>A weapon's way to hear a unit's order to aim at a target.</summary>
public delegate void UnitAimTargetDelegate(Unit? target);

/// <summary>Tells of a registered unit with its player and lane.</summary>
public delegate void UnitEventDelegate(Unit unit, int playerId, int channel);

/// <summary>Tells of a new unit of one side, with its lane.</summary>
public delegate void QXUnitCreatedDelegate(Unit unit, int channel);
