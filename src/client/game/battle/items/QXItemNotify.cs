namespace Game;

/// <summary>Tells where an item has landed.</summary>
public delegate void QXItemDropNotify(Vector3 position);

/// <summary>Tells what has been collected.</summary>
public delegate void QXItemGetNotify(string categoryName);
