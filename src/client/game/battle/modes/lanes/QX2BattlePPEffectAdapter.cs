namespace Game;

/// <summary>Marks the place of picture effects in a battle scene; it has no behaviour.</summary>
public class QX2BattlePPEffectAdapter : Component;
