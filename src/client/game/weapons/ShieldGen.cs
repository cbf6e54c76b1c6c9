/*
 * Keeps what the generator contributes in three separate objects, for shield, unit and engine;
 * they are created with the part and can't be replaced, only changed in place.
 */
namespace Game;

/// <summary>The shield generator: without one a unit has no shield.</summary>
public class ShieldGen : PartImp
{
    public Unit? m_myUnit;
    public readonly ShieldSubInfo shieldSubInfo = new();
    public readonly UnitSubInfo unitSubInfo = new();
    public readonly EngineSubInfo engineSubInfo = new();
    public float genericLevel;

    public void MC_CalAttributeAtPart() => throw new NotImplementedException();
    public void MC_CalAttributeAtUnit() => throw new NotImplementedException();
    public void MC_WriteInfoText(PartInfoCollector collector) => throw new NotImplementedException();
}
