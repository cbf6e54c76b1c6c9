namespace Game;

/// <summary>The catalogue of the signed-in player, which outlasts battles.</summary>
[OpenToRules("The signed-in player has a catalogue of his own")]
public class QX2GenericSourceMainPlayerList : QX2GenericSourceList;
