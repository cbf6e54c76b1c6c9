namespace Game;

/// <summary>A fleet that goes on patrol, or that a patrol meets.</summary>
public class DataCruiseFleet
{
    /// <summary>The kind of a computer's fleet; those of players have none.</summary>
    public string name = "";

    public QXCruiseMode fleetMode;

    /// <summary>The numbers of the custom units by slot, 0 for a free one; the computer has none.</summary>
    public List<int>? customUnits;
}
