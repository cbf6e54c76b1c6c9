/*
 * Turns the reward's description into a real part, adds that part to the player's data and can
 * take it out again. CreateData settles what a random reward left open, makes the part by mode and
 * raises its level; the result stays in dataPart. AS_ApplyAdd makes it if need be and passes it to
 * Give, which also founds a ship for a hull. ASRollback works from dataPart, so it does nothing
 * before the part is made.
 */
namespace Game;

/// <content>Makes the part, gives it and takes it back.</content>
public partial class RewardPart
{
    /// <summary>Makes the part, once.</summary>
    public RewardPart CreateData()
    {
        if (!isValid || dataPart is not null) return this;
        // Must come before the switch: Roll reads the name and the level that this fills in.
        if (mode == RewardPartMode.Random) DrawWhatIsOpen();
        dataPart = mode switch
        {
            RewardPartMode.Data => fromData!.Create(),
            RewardPartMode.Template => fromTemplate!.Create(),
            RewardPartMode.UserData => fromUserData,
            _ => Roll(),
        };
        if (dataPart is not null) RaiseToItsStars(dataPart);
        return this;
    }

    public override void AS_ApplyAdd(Json req)
    {
        if (!isValid) GameClient.SetClientVersionNoSupport(name);
        else if (mode == RewardPartMode.UserData) KestLog.Error("RewardPart.AS_ApplyAdd:this reward is UserData, is for show only!");
        else if (CreateData().dataPart is { } part) Give(part, req);
    }

    public override void ASRollback()
    {
        if (dataPart is null) return;
        // A hull was given with a ship of its own, found through installOn; that ship goes first,
        // then the hull as a part.
        if (dataPart is { type: PartType.MainFrame, isInstalled: true } && QXWorldData.customUnits.Get(dataPart.installOn) is { } unit)
        {
            QXWorldData.customUnits.ASRollback_Add(unit);
            QXWorldData.player.sourceList?.ReloadCustomUnits();
        }
        QXWorldData.parts.ASRollback_Add(dataPart);
    }

    private void DrawWhatIsOpen()
    {
        if (cLevel < 0) cLevel = ConfigCLevel.GetRandom();
        if (name != "") return;
        if (randomType == PartRType._Error) randomType = ConfigPartRandom.RandomGet_RType(quality);
        name = PartRandom.Pick(quality, randomType, cLevel) ?? "";
        GenInfo();
    }

    private DataPart? Roll()
    {
        var part = PartRandom.CreatePart_NameQuality(name, quality, cLevel);
        // A star of 0 keeps the one the rolled part came with.
        if (part is not null && star > 0) part.star = star;
        return part;
    }

    private static void RaiseToItsStars(DataPart part)
    {
        // Only raises: with 10 required, level 4 becomes 10 and level 12 stays. CalcMemoryData
        // runs after it, to see the final level.
        if (ConfigCommon._.PartStarLevelRequire.ElementAtOrDefault(part.star) is { } least) part.level = Math.Max(part.level, least);
        part.CalcMemoryData();
    }

    private static void Give(DataPart part, Json req)
    {
        QXWorldData.parts.AS_Add(part, req);
        if (part.type != PartType.MainFrame) return;
        // A hull never lies in the warehouse: it is a ship, however empty.
        var unit = new DataCustomUnit(QXWorldData.parts)
        {
            nickName = KestLocalization.GetCore("MainFrameDefaultUnitAgent", part.name),
            rootId = part.id,
        };
        QXWorldData.customUnits.AS_Add(unit, req);
        // ASRollback finds the ship through this id.
        part.installOn = unit.id;
        QXWorldData.player.sourceList?.ReloadCustomUnits();
    }
}
