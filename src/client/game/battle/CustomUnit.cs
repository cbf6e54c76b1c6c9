/*
 * Adds to the part-built unit what ties it to a player's own design: the id, the nickname and the
 * design record. Init takes that id, where a predefined unit takes the name of its design.
 */
namespace Game;

/// <summary>A unit built from one of the player's own designs.</summary>
public class CustomUnit : AssembleUnit
{
    public int customUnitId;
    public string nickName = "";
    public DataCustomUnit? dataCustomUnit;

    public override int score => throw new NotImplementedException();

    public void Init(PlayerData player, int id, bool useAttackDistance2, UnitHideFlag unitHideFlag) => throw new NotImplementedException();
    public void AddStatPoint(int index, int change) => throw new NotImplementedException();
    public void SaveSlots() => throw new NotImplementedException();
    public void SetNickName(string name) => throw new NotImplementedException();
}
