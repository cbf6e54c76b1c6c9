namespace Game;

/// <summary>Something that the player gives up for an action.</summary>
public interface IConsume : IGoods
{
    /// <summary>The amount against the balance, or whether there is a part to pay with.</summary>
    string stateText { get; }

    /// <summary>Tells the player what he lacks.</summary>
    string checkFailMsg { get; }

    /// <summary>The cost can be paid as it stands.</summary>
    bool isBalanceEnoughOrPicked { get; }

    /// <summary>The cost can be paid once the player has picked.</summary>
    bool isBalanceEnoughOrHasPickable { get; }

    bool isNeedPick { get; }
    bool isPicked { get; }
    bool hasPickable { get; }

    /// <summary>Takes it from the player, and records that in a request; false when he can't pay.</summary>
    /// <param name="costType">Tells the scripts what a part was used for.</param>
    bool AS_ApplyCost(Json req, string costType);

    /// <summary>Gives it back after a refused request.</summary>
    void ASRollback();

    /// <summary>Null for a part.</summary>
    AmountChange? ToAmountChange();

    /// <summary>Chooses the part to pay with.</summary>
    void Pick(object candidate);

    void Unpick();
    bool CheckBalanceOrPick(out string msg);
    bool CheckBalanceOrHasPickable(out string msg);

    /// <summary>Takes in the amount of another cost, if both are the same thing.</summary>
    bool Merge(IConsume other);

    IConsume Copy();

    /// <param name="errorCheck">Shows an amount that the player can't pay in the colour of errors.</param>
    /// <param name="costAndBalanceFormat">Shows what he has beside it.</param>
    string StateText(bool inlineIcon, KestAmount.Format amountFormat, bool errorCheck, bool costAndBalanceFormat);
}
