namespace Game;

/// <summary>The catalogue of the signed-in player, which outlasts battles.</summary>
public class QX2GenericSourceMainPlayerList : QX2GenericSourceList;
