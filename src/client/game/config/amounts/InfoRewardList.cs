namespace Game;

/// <summary>What a player gets together.</summary>
public class InfoRewardList : List<InfoReward>;
