namespace Game;

/// <summary>Who another player is.</summary>
public partial class DataPlayerIdInfo;
