namespace Game;

/// <summary>Marks the place of an entry's stars.</summary>
public class QX2GenericInfo_StarPanel : InfoWidget;
