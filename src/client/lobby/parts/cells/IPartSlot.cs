namespace Game;

/// <summary>A place of the ship editor that holds one part.</summary>
public interface IPartSlot
{
    DataPart? Get();

    /// <summary>Empties the place.</summary>
    void Take();

    void Put(DataPart partData);
}
