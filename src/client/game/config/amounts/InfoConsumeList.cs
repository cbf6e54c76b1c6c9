namespace Game;

/// <summary>The entries of a cost.</summary>
public class InfoConsumeList : List<InfoConsume>;
