namespace Game;

/// <summary>The server's calendar under the name by which the player's data and its scripts know it.</summary>
public sealed class KestNetworkTimeExtern : KestNetworkTimeUtils;
