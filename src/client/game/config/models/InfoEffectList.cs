namespace Game;

/// <summary>The visual effects of one owner by name.</summary>
public partial class InfoEffectList() : NamedRecords<InfoEffect>("Effect");
