namespace Game;

/// <summary>Whether a heal flows in ticks or comes at once.</summary>
public enum MedicType
{
    DPC, OneTime, _None,
}
