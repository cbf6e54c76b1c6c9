namespace Game;

public delegate void UnitDieDelegate(Unit unit);
public delegate void UnitFireDelegate(FireControl fire);
public delegate void UnitMoveDelegate(MoveControl mode);
public delegate void UnitFaceToDelegate(Vector3 dir);
public delegate void UnitMoveToDelegate(Vector3 destPos);
public delegate void UnitAimToDelegate(Vector3 dir);
public delegate void UnitAimTargetDelegate(Unit? target);

/// <summary>Tells of a registered unit with its player and lane.</summary>
public delegate void UnitEventDelegate(Unit unit, int playerId, int channel);

public delegate void QXUnitCreatedDelegate(Unit unit, int channel);
