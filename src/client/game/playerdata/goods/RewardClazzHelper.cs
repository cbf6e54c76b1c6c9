namespace Game;

/// <summary>What holds for all rewards and costs of a kind.</summary>
public static class RewardClazzHelper
{
    /// <summary>Whether it is a plain amount of something.</summary>
    public static bool IsAmountType(RewardClazz clazz) =>
        clazz is (>= RewardClazz.Account and <= RewardClazz.PlayerTicket) or RewardClazz.PlayerBaseExp or RewardClazz.PassPoint;

    /// <summary>Whether its name differs from one to the next.</summary>
    public static bool IsNameVar(RewardClazz clazz) =>
        clazz is RewardClazz.Blueprint or RewardClazz.Part or RewardClazz.Driver or RewardClazz.CustomUnit;

    /// <summary>Whether the player chooses with what he pays.</summary>
    public static bool IsConsumeNeedPick(RewardClazz clazz) => clazz == RewardClazz.Part;
}
