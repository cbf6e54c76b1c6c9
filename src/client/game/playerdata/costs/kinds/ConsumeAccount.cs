/*
 * Pays a cost from the balances in QXWorldData.account, which checks, deducts and records it. A
 * cost made from a text that names no currency is marked unknown: it can still be shown, but
 * applying it fails and rolling it back does nothing. Calling Init makes such a cost an ordinary
 * one again.
 */
namespace Game;

/// <summary>An amount of a currency.</summary>
public class ConsumeAccount : ConsumeBase
{
    private bool isUnknown;

    public ConsumeAccount() { }
    public ConsumeAccount(AccountType type, int amount, int quality = -1) => Init(type, amount, quality);

    /// <summary>What is no currency makes a cost that nobody can pay.</summary>
    public ConsumeAccount(string type, int amount, int quality = -1)
    {
        // Matches member names exactly, including case: "Money" is a currency, "money" is not.
        isUnknown = !Enum.IsDefined(typeof(AccountType), type);
        if (isUnknown) Set(type, amount, 0, GoodsIcons.unknown);
        else Init(Enums.Parse<AccountType>(type), amount, quality);
    }

    public AccountType accountType { get; private set; }

    public override RewardClazz clazz => RewardClazz.Account;

    public ConsumeAccount Init(AccountType type, int amount, int quality = -1)
    {
        accountType = type;
        isUnknown = false;
        Set($"{type}", amount, Math.Max(quality, 0), GoodsIcons.Account(type));
        return this;
    }

    /// <param name="useQualityIcon">Changes nothing: money has one picture.</param>
    public ConsumeAccount InitMoney(int quality, int amount, bool useQualityIcon = true)
    {
        Init(AccountType.Money, amount);
        // Init has turned its default quality of -1 into 0; the caller's value replaces that as it
        // is, without the lower limit.
        this.quality = quality;
        return this;
    }

    public override bool AS_ApplyCost(Json req, string costType) =>
        !isUnknown && QXWorldData.account.AS_Cost(new AccountChange(accountType, amount), req);

    public override void ASRollback()
    {
        // The record goes into a throwaway Json, so the returned amount appears in no request.
        if (!isUnknown) QXWorldData.account.AS_Add(new AccountChange(accountType, amount), new Json());
    }
}
