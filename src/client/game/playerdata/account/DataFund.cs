/*
 * Keeps three lists of claim flags, each indexed by reward id. The AS_ methods go through Claim,
 * which adds a record to the request body and sets the flag without waiting for a reply. Read
 * clears and refills the same list objects, so a caller that holds one from a getter sees the new
 * flags.
 */
namespace Game;

/// <summary>Which rewards of the three funds the player has claimed.</summary>
public class DataFund() : DataMirror(dataTarget)
{
    public const string dataTarget = "fund";

    /// <summary>By reward.</summary>
    public readonly List<bool> growthLevelClaims = [], normalMissionPassClaims = [], advanceMissionPassClaims = [];

    public List<bool> GetGrowthLevelClaims() => growthLevelClaims;
    public List<bool> GetNormalMissionPassClaims() => normalMissionPassClaims;
    public List<bool> GetAdvanceMissionPassClaims() => advanceMissionPassClaims;

    /// <summary>
    /// An index outside the list, even a negative one, gives false, so callers can ask before there
    /// is data.
    /// </summary>
    public bool IsGrowthClaim(int index) => growthLevelClaims.ElementAtOrDefault(index);
    public bool IsMissionNormalClaim(int index) => normalMissionPassClaims.ElementAtOrDefault(index);
    public bool IsMissionAdvanceClaim(int index) => advanceMissionPassClaims.ElementAtOrDefault(index);

    public void AS_GrowthLevelClaim(int rewardId, int levelRequire, Json body) =>
        Claim(growthLevelClaims, rewardId, levelRequire, body.Records("fundLevelAdvanceClaims"));

    public void AS_MissionNormalClaim(int rewardId, int levelRequire, Json body) =>
        Claim(normalMissionPassClaims, rewardId, levelRequire, body.Records("fundMissionNormalClaims"));

    public void AS_MissionAdvanceClaim(int rewardId, int levelRequire, Json body) =>
        Claim(advanceMissionPassClaims, rewardId, levelRequire, body.Records("fundMissionAdvanceClaims"));

    private static void Claim(List<bool> claims, int rewardId, int levelRequire, Json records)
    {
        records.Add(new Json { { "rewardId", rewardId }, { "level", levelRequire } });
        while (claims.Count <= rewardId) claims.Add(false);
        // The list has been padded with false up to this id: with 2 flags and a rewardId of 4 it
        // grows to 5, and only the last becomes true.
        claims[rewardId] = true;
    }

    protected override void Read(Json data)
    {
        ReadClaims(growthLevelClaims, data, "levelAdvanceRewardClaims");
        ReadClaims(normalMissionPassClaims, data, "missionNormalRewardClaims");
        ReadClaims(advanceMissionPassClaims, data, "missionAdvanceRewardClaims");
    }

    private static void ReadClaims(List<bool> claims, Json data, string name)
    {
        claims.Clear();
        // A field that is there but is no array leaves the list empty, so nothing counts as
        // claimed; a missing field throws.
        if (data.Field(name) is { kind: JsonKind.Array } flags) claims.AddRange(flags.items.Select(claim => claim.flag));
    }
}
