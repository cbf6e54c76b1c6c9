/*
 * Holds an amount of one currency as a reward, gives it to the account in QXWorldData and takes it
 * back. The constructors and InitMoney end in Init, which keeps the type and passes its text, the
 * amount and the icon to the base. AS_ApplyAdd and ASRollback build the same change, one as an add
 * and the other as a cost.
 */
namespace Game;

/// <summary>An amount of a currency.</summary>
public class RewardAccount : RewardBase
{
    public RewardAccount() { }
    public RewardAccount(AccountType type, int amount, int quality = -1) => Init(type, amount, quality);
    public RewardAccount(string type, int amount, int quality = -1) => Init(Enums.Parse<AccountType>(type), amount, quality);

    public AccountType accountType { get; private set; }

    public override RewardClazz clazz => RewardClazz.Account;
    public override Json toJSON => jsonWithQuality;
    public override string toSimpleString => simpleStringWithQuality;

    /// <summary>
    /// Sums into a copy of the first: 30 and 12 give 42. The types are not compared, so both must
    /// be of one currency.
    /// </summary>
    public static RewardAccount MergeAndCreateNewOne(RewardAccount first, RewardAccount second)
    {
        var sum = (RewardAccount)first.Copy();
        sum.amount += second.amount;
        return sum;
    }

    public RewardAccount Init(AccountType type, int amount, int quality = -1)
    {
        accountType = type;
        Set($"{type}", amount, Math.Max(quality, 0), GoodsIcons.Account(type));
        return this;
    }

    /// <param name="useQualityIcon">Changes nothing: money has one picture.</param>
    public RewardAccount InitMoney(int quality, int amount, bool useQualityIcon = true)
    {
        Init(AccountType.Money, amount);
        // Set after Init, which has just put the quality to 0.
        this.quality = quality;
        return this;
    }

    public RewardAccount SetMaxLimit(int limit)
    {
        amount = Math.Min(amount, limit);
        return this;
    }

    public override void AS_ApplyAdd(Json req) => QXWorldData.account.AS_Add(new AccountChange(accountType, amount), req);
    /// <summary>
    /// The cost is written to a Json that is dropped, so it reaches no request.
    /// </summary>
    public override void ASRollback() => QXWorldData.account.AS_Cost(new AccountChange(accountType, amount), new Json());
}
