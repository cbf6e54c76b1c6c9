namespace Game;

/// <summary>A part that only adds values to its unit.</summary>
public class Module : PartImp
{
    public Unit? m_myUnit;
    public readonly UnitSubInfo m_Info = new();
    public readonly EngineSubInfo m_EngineGainInfo = new();
    public readonly ShieldSubInfo shieldGainInfo = new();

    public void MC_CalAttributeAtPart() => throw new NotImplementedException();
    public void MC_WriteInfoText(PartInfoCollector collector) => throw new NotImplementedException();
}
