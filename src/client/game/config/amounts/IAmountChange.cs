namespace Game;

/// <summary>A price, be it one amount or several.</summary>
public interface IAmountChange
{
    /// <summary>Whether the player can pay it.</summary>
    bool CheckBalance();

    /// <summary>Whether the player can pay it; if he can't, the message says what he lacks.</summary>
    bool CheckBalance(out string errMsg);

    /// <summary>Takes it from the player, and records that in a request; false when he can't pay, and then nothing has changed.</summary>
    bool AS_Cost(Json req);

    /// <summary>Gives it to the player, and records that in a request.</summary>
    void AS_Add(Json req);

    /// <param name="separator">Stands between several amounts.</param>
    /// <param name="errorCheck">Shows an amount that the player can't pay in the colour of errors.</param>
    /// <param name="costAndBalanceFormat">Shows what he has beside it.</param>
    string ToString(
        KestAmount.Format amountFormat = KestAmount.Format.Abbreviated, string separator = " ", bool errorCheck = true,
        bool costAndBalanceFormat = false, AmountStringFormat strFormat = AmountStringFormat.PrefixInlineIcon);
}
