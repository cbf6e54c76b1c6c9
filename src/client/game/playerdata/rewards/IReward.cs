namespace Game;

/// <summary>Something that the player is given.</summary>
public interface IReward : IGoods
{
    /// <summary>Stands in the description in place of its own name, if it is set.</summary>
    string? userNameText { get; set; }

    /// <summary>A remark for the long description.</summary>
    string? userOtherInfo { get; set; }

    /// <summary>For screens: it is shown doubled, with the next two texts.</summary>
    bool showDouble { get; set; }

    string shortDescForDouble { get; }
    string amountStrForDouble { get; }

    /// <summary>False for a part that this client doesn't know.</summary>
    bool isValid { get; }

    /// <summary>Whether the player has no room for it.</summary>
    bool isOverMaxLimit { get; }

    string overMaxLimitMsg { get; }

    /// <summary>The form that servers speak; <see cref="RewardFactory.CreateFromJson"/> reads it.</summary>
    Json toJSON { get; }

    string toSimpleString { get; }

    /// <summary>Gives it to the player, and records that in a request.</summary>
    void AS_ApplyAdd(Json req);

    /// <summary>Takes it back after a refused request.</summary>
    void ASRollback();

    bool IsOverMaxLimit(out string msg);

    /// <summary>Takes in the amount of another reward, if both are the same thing.</summary>
    bool Merge(IReward other);

    /// <summary>False for what isn't counted.</summary>
    bool AmountAdd(int amount);

    IReward Copy();
}
