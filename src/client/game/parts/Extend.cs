namespace Game;

/// <summary>A piece of the hull that a template brings along.</summary>
public class Extend : PartImp
{
    [Authored] public ExtendType extendType;
    [Authored] public bool broken;
    public Unit? m_myUnit;
    public readonly UnitSubInfo m_Info = new();
    public readonly EngineSubInfo m_EngineGainInfo = new();

    public void MC_CalAttributeAtPart() => throw new NotImplementedException();
    public void MC_WriteInfoText(PartInfoCollector collector) => m_Info.ToInfoText(collector);
}
