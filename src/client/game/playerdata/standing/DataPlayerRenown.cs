namespace Game;

/// <summary>The player's points with one renown, the level that they have reached, and which rewards of its levels he has had.</summary>
public class DataPlayerRenown : DataStanding
{
    public const int maxLevel = 18;

    private const string claims = "playerRenownLevelClaims";

    public int level;

    /// <summary>Place 0 of this and the following lists is about reaching level 1.</summary>
    public readonly int[] levelRequire;

    public readonly bool[] rewardClaims, affixClaims;

    /// <summary>What the player claims, and what comes by itself.</summary>
    public readonly List<InfoReward[]> commonRewards, affixRewards;

    /// <param name="levels">The levels with their affixes, then the same levels with their other rewards.</param>
    public DataPlayerRenown(Json record, string name, InfoCommonRewardList levels)
    {
        this.name = name;
        id = record.Int("id");
        amount = record.Int(CountedField.amount);
        level = record.Int(CountedField.level);
        var count = levels.Count / 2;
        levelRequire = [.. levels.Take(count).Select(entry => entry.number)];
        affixRewards = [.. levels.Take(count).Select(entry => entry.rewards)];
        commonRewards = [.. levels.Skip(count).Take(count).Select(entry => entry.rewards)];
        affixClaims = ReadClaims(record[CountedField.affixClaims], count);
        rewardClaims = ReadClaims(record[CountedField.rewardClaims], count);
    }

    private static bool[] ReadClaims(Json? flags, int count)
    {
        var claimed = new bool[count];
        flags?.Each((claim, place) => claimed[place] = claim.flag);
        return claimed;
    }

    public bool isMaxLevel => level >= maxLevel;

    internal bool hasRewardToClaim => IsAnyOpen(rewardClaims);
    internal bool hasAffixToClaim => IsAnyOpen(affixClaims);

    /// <summary>Whether a level that has been reached is unclaimed.</summary>
    private bool IsAnyOpen(bool[] claims) => claims.AsSpan(0, Math.Min(level, claims.Length)).Contains(false);

    /// <summary>Levels count from 1.</summary>
    public bool IsClaim(int level) => rewardClaims.ElementAtOrDefault(level - 1);

    public bool CheckCount() => amount <= InfoPlayerRenown.Get(id)!.maxCount;

    public Json ToJsonObject() => new()
    {
        { "id", id }, { "name", name }, { CountedField.amount, amount }, { CountedField.level, level },
        { "c", Json.Array(rewardClaims.Select(claim => (Json)claim)) },
    };

    /// <summary>
    /// Marks the reward of a level as claimed, for the caller to grant it; false if it was, or if the level isn't reached.
    /// </summary>
    public bool AS_ClaimLevelReward(int level, Json body)
    {
        if (level < 1 || level > Math.Min(this.level, rewardClaims.Length) || IsClaim(level)) return false;
        rewardClaims[level - 1] = true;
        body.Record(claims, ToClaim(level - 1, "Normal"));
        return true;
    }

    /// <summary>Grants the affixes of all levels reached that haven't been granted.</summary>
    public void AS_ClaimLevelAffix(Json body)
    {
        for (var place = 0; place < Math.Min(level, affixClaims.Length); place++)
        {
            if (affixClaims[place]) continue;
            affixClaims[place] = true;
            body.Record(claims, ToClaim(place, "Auto"));
            foreach (var reward in RewardFactory.CreateByArray(affixRewards[place])) reward.AS_ApplyAdd(body);
        }
    }

    private Json ToClaim(int place, string type) => new() { { "id", id }, { "name", name }, { "levelClaimId", place }, { "type", type } };
}
