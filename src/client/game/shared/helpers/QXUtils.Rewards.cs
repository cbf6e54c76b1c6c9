namespace Game;

/// <content>Rewards as texts, each in the colour of its quality.</content>
public static partial class QXUtils
{
    public static string GetRewardText(List<IReward> rewards, string separator) => Listed(rewards, separator);

    /// <summary>To be put behind other words: one reward follows after a blank, several begin with the separator.</summary>
    public static string GetRewardText(IReward[] rewards, string separator) => Appended(rewards, separator);

    /// <summary>Tells players what they get.</summary>
    public static string GetRewardGetText(IReward reward) => GetRewardGetText([reward], "");

    public static string GetRewardGetText(IReadOnlyList<IReward> rewards, string separator) => Received(Appended(rewards, separator));

    private static string Colored(IReward reward) => TextColor(reward.desc, reward.qualityColor);
    private static string Listed(IReadOnlyList<IReward> rewards, string separator) => string.Join(separator, rewards.Select(Colored));
    private static string Appended(IReadOnlyList<IReward> rewards, string separator) =>
        (rewards.Count < 2 ? " " : separator) + Listed(rewards, separator);
    private static string Received(string rewards) => KestLocalization.FormatType("Default", "RewardGetTextFormat", rewards);
}
