/*
 * Draws a part's level bonus from its characteristics. ApplyCommonChar overwrites levelAdd, so
 * repeated calls don't pile up, but charList must be filled first.
 */
namespace Game;

public partial class Part
{
    public void ApplyCommonChar() => levelAdd = charList.GetCharGainInt(CharType.CommonLevelAdd);
    public void ApplyGlobalChar() => throw new NotImplementedException();
    public void ApplyGlobalCharSimpleUnit(Unit unit, Unit? creator, bool additionalUseCreatorDriver) => throw new NotImplementedException();
    public void CalcPartSetChar(PartSetCharList list) => throw new NotImplementedException();
    public void ApplyPartSetChar(PartSetCharList list) => throw new NotImplementedException();
}
