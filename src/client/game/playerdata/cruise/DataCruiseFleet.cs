namespace Game;

/// <summary>A fleet that goes on patrol, or that a patrol meets.</summary>
public class DataCruiseFleet
{
    public int id;

    /// <summary>The kind of a computer's fleet; those of players have none.</summary>
    public string name = "";

    public QXCruiseMode fleetMode;

    /// <summary>The names of the generic units by slot, empty for a free one.</summary>
    public List<string> units = [];

    /// <summary>The numbers of the custom units by slot, 0 for a free one; the computer has none.</summary>
    public List<int>? customUnits;

    /// <summary>Only the computer has these: its predefined units by slot, and how many stand in each.</summary>
    public List<string>? prefabUnits;

    public List<int>? counts;
}
