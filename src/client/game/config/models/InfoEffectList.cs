namespace Game;

/// <summary>The visual effects of one owner by name.</summary>
public class InfoEffectList() : NamedRecords<InfoEffect>("Effect");
