/*
 * Holds the public static methods of DataAPI against the text of the client's C# and the Lua
 * scripts, to find operations that nothing calls. Those found must be exactly the ones listed in
 * spare, each with its reason.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace ClientTests;

public partial class OperationCallTests
{
    private const string operations = "src/client/network/api/DataAPI";
    private const string noScreen = "nothing in this game sells or grants what it is about";
    private const string otherWay = "the game does the same with another operation or as a step of one";

    /// <summary>The operations that no player can set off, each with the reason.</summary>
    private static readonly Dictionary<string, string> spare = new()
    {
        [nameof(DataAPI.CDKeyReward_Redeem)] = noScreen,
        [nameof(DataAPI.Fund_LevelRewardClaim)] = noScreen,
        [nameof(DataAPI.Fund_MissionRewardClaim)] = noScreen,
        [nameof(DataAPI.TopUp_VipLevelRewardClaim)] = noScreen,
        [nameof(DataAPI.Account_MoneyToToken)] = "credits are only taken out of their tokens, never put back",
        [nameof(DataAPI.CruisePVPRecord_NewRead)] = "no list marks battles as new",
        [nameof(DataAPI.Inventoris_UserFlagSet)] = "only parts can be locked",
        [nameof(DataAPI.BattleCheck_Pull)] = otherWay,
        [nameof(DataAPI.BattleCruiseCheck_Pull)] = otherWay,
        [nameof(DataAPI.CruiseFleet_Pull)] = otherWay,
        [nameof(DataAPI.PlayerBase_ExpAdd)] = otherWay,
        [nameof(DataAPI.PlayerStates_SetValueOne)] = otherWay,
    };

    [Fact]
    public void EveryOperationIsCalledByTheGameOrKnownToBeSpare()
    {
        // The folder of the operations itself is left out, since a mention there does not show
        // that the game uses one.
        var files = SourceFile.All("src/client", "*.cs").Where(file => !file.path.StartsWith(operations))
            .Concat(SourceFile.All("content", "*.lua"));
        // This is a search in plain text: a name after "DataAPI." counts wherever it stands, even
        // in a comment.
        var called = files.SelectMany(file => Calls().Matches(file.text)).Select(call => call.Groups[1].Value).ToHashSet();
        // IsSpecialName drops the accessors of properties, and Distinct folds overloads into one
        // name.
        var all = typeof(DataAPI).GetMethods(BindingFlags.Public | BindingFlags.Static).Where(method => !method.IsSpecialName)
            .Select(method => method.Name).Distinct();
        // Works both ways: an uncalled operation missing from spare fails, and so does a listed
        // one that is called after all. Sorting makes the order of the two sides irrelevant.
        Assert.Equal(spare.Keys.Order(), all.Except(called).Order());
    }

    [GeneratedRegex(@"\bDataAPI\.(\w+)")]
    private static partial Regex Calls();
}
