namespace Game;

/// <summary>A fractional row whose whole value comes from one characteristic.</summary>
public class PartAttributeFloatChar(string descKey, float limit) : PartAttributeRow(descKey)
{
    public float char_;
    public readonly float limit = limit;

    public virtual float total => limit > 0 ? Math.Min(char_, limit) : char_;

    public void Clear() => char_ = 0;
    public void LoadChar(Part part, CharType charTypeAdd) => part.charList.GetCharGain(charTypeAdd, out char_);
    public override string GetValueText() => throw new NotImplementedException();
    public override string ToDetailDescText(Part part) => throw new NotImplementedException();
}
