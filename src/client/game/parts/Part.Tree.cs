namespace Game;

public partial class Part
{
    public void PlugIn(Slot slot) => throw new NotImplementedException();
    public void PlugOut() => throw new NotImplementedException();
    public bool HasChildPart() => throw new NotImplementedException();
    public bool HasChild(Part part) => throw new NotImplementedException();
    public int GetPowerCostAll() => throw new NotImplementedException();
    public void SetUnit(AssembleUnit? u) => throw new NotImplementedException();
    public Part GetTop() => throw new NotImplementedException();
    public bool IsOnBase() => throw new NotImplementedException();
}
