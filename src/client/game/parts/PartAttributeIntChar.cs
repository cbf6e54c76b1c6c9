namespace Game;

/// <summary>A whole-number row whose whole value comes from one characteristic.</summary>
public class PartAttributeIntChar(string descKey, int limit) : PartAttributeRow(descKey)
{
    public int char_;
    public readonly int limit = limit;

    public virtual int total => limit > 0 ? Math.Min(char_, limit) : char_;

    public void Clear() => char_ = 0;
    public void LoadChar(Part part, CharType charTypeAdd) => part.charList.GetCharGain(charTypeAdd, out char_);
    public override string GetValueText() => throw new NotImplementedException();
    public override string ToDetailDescText(Part part) => throw new NotImplementedException();
}
