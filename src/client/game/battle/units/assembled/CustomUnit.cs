namespace Game;

/// <summary>A unit built from one of the player's own designs.</summary>
public class CustomUnit : AssembleUnit
{
    public int customUnitId;
    public string nickName = "";
    public DataCustomUnit? dataCustomUnit;

    public override int score => player.customUnits?.Get(customUnitId)?.GetScore() ?? 0;

    public void Init(PlayerData player, int id, bool useAttackDistance2, UnitHideFlag unitHideFlag)
    {
        unitClass = UnitClass.Custom;
        this.player = player;
        customUnitId = id;
        unitName = name = $"Loading_{id}";
        dataCustomUnit = player.customUnits?.Get(id);
        if (dataCustomUnit is null) return;
        nickName = dataCustomUnit.nickName;
        _Init(dataCustomUnit, useAttackDistance2, unitHideFlag);
        if (partError && rootPart != null && player.playerType == PlayerType.MainUser) Repair();
    }

    /// <summary>Saves the unit without the parts that can't be built.</summary>
    private void Repair()
    {
        SaveSlots();
        QXWorldData.customUnits.LazyPush();
    }

    /// <summary>Takes back all stat points that the player has distributed, for a price.</summary>
    public KestRequest? ResetStatPoint(IAmountChange? amount) => DataAPI.CustomUnits_ResetSPAdd(dataCustomUnit!, amount);

    public void AddStatPoint(int index, int change)
    {
        dataCustomUnit!.spAdds[index] += change;
        dataCustomUnit.DP_DirtySpAdd();
    }

    /// <summary>Writes the parts that it has now into its design.</summary>
    public void SaveSlots()
    {
        rootPart!.SaveSlots(dataCustomUnit!);
        dataCustomUnit!.DP_DirtySlot();
    }

    public void SetNickName(string name)
    {
        dataCustomUnit!.nickName = nickName = name;
        dataCustomUnit.DP_DirtyName();
    }
}
