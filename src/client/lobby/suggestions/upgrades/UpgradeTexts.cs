using static Game.CorePartOper;

namespace Game;

/// <summary>What the player is told of a plan of level-ups.</summary>
/// <param name="subject">What the keys of its messages begin with.</param>
internal readonly struct UpgradeTexts(string subject)
{
    internal string WhyNot(LevelUpLimitType limits) => KestLocalization.GetScene("Msg", limits switch
    {
        _ when limits.HasFlag(LevelUpLimitType.ByMoney) => "NoEnoughMoney",
        _ when limits.HasFlag(LevelUpLimitType.ByPower) => "NoEnoughPower",
        _ => $"{subject}_NoNeed",
    });

    /// <param name="rises">The plan raises something; else both texts tell why not.</param>
    internal (string result, string question) Of(bool rises, LevelUpLimitType limits, int money) =>
        rises ? (Outcome(subject, limits, money), Outcome($"{subject}Confirm", limits, money)) : (WhyNot(limits), WhyNot(limits));

    private static string Outcome(string prefix, LevelUpLimitType limits, int money)
    {
        var outcome = limits switch
        {
            _ when limits.HasFlag(LevelUpLimitType.ByMoney) => "UncompleteByMoney",
            _ when limits.HasFlag(LevelUpLimitType.ByPower) => "UncompleteByPower",
            _ => "Complete",
        };
        return KestLocalization.FormatSceneType("Msg", $"{prefix}_{outcome}", money, QXWorldData.playerBase.level);
    }
}
