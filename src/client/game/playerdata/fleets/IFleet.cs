namespace Game;

/// <summary>What a fleet of the signed-in player is made of.</summary>
public interface IFleet
{
    List<string> GetUnitNames();
    List<int> GetCustomUnitIds();

    /// <summary>Unit by unit its hull, then what is in its slots.</summary>
    List<int> GetCustomUnitPartIds();
}
