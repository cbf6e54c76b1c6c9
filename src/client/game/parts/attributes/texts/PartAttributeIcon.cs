namespace Game;

/// <summary>Marks the attributes whose row is drawn with icons in the text.</summary>
public interface PartAttributeIcon;
