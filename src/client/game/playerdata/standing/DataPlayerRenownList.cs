namespace Game;

/// <summary>The player's renowns.</summary>
public class DataPlayerRenownList() : DataStandingList<DataPlayerRenown>(dataTarget, "playerRenown")
{
    public const string dataTarget = "playerRenowns";

    /// <summary>Rewards that lead beyond it are refused.</summary>
    public const int maxCount = 99999;

    public const int maxLevel = DataPlayerRenown.maxLevel;

    private const string levelFolder = $"{Tables.define}/CommonBonus";

    /// <param name="renownId">Below 0 for any of them.</param>
    public bool HasCanClaimReward(int renownId)
    {
        // The lobby's markers keep asking this, so it is written to make no garbage.
        foreach (var renown in all)
            if ((renownId < 0 || renown.id == renownId) && renown.hasRewardToClaim) return true;
        return false;
    }

    /// <summary>Claims the affixes that have come due.</summary>
    public void CheckLevel()
    {
        // The lobby asks each second, and mostly none is due.
        List<DataPlayerRenown>? due = null;
        foreach (var renown in all)
            if (renown.hasAffixToClaim) (due ??= []).Add(renown);
        if (due is not null) DataAPI.PlayerRenown_LevelAffixUnlock(due);
    }

    // An add raises the level by one at most. The first add of a request has to pass the threshold; later ones only have to reach it.
    protected override void OnAdded(DataPlayerRenown renown, Json record, bool isFirstAdd)
    {
        if (renown.isMaxLevel || renown.level >= renown.levelRequire.Length) return;
        var threshold = renown.levelRequire[renown.level];
        if (isFirstAdd ? renown.amount <= threshold : renown.amount < threshold) return;
        if (!record.Has("oldLevel")) record.Add("oldLevel", renown.level);
        record.Raise("levelAdd", 1);
        renown.level++;
    }

    protected override DataPlayerRenown? Make(int id, Json record)
    {
        if (InfoPlayerRenown.Get(id) is not { } kind)
        {
            KestLog.Warning($"InfoPlayerRenown.FillData Failed. Id = {id}");
            return null;
        }
        var file = $"RewardRenownLevel{kind.name}";
        var levels = Tables.resources.LoadXmlData<InfoCommonRewardList>(levelFolder, file);
        return new DataPlayerRenown(record, kind.name, levels ?? throw new FormatException($"there is no {levelFolder}/{file}"));
    }
}
