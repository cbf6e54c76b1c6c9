/*
 * Keeps a local balance for each currency, which AS_Cost and AS_Add change at once while noting
 * the change in the request body. Read replaces the balances with the server's numbers, and
 * RollBack corrects one without a record. GetJsonType gives the name of a currency in request
 * records and, with "Str" appended, in replies, so both sides of the exchange depend on it.
 */
namespace Game;

/// <summary>What the player has of each currency.</summary>
public class DataAccount() : DataMirror(dataTarget)
{
    public const string dataTarget = "account";

    /// <summary>
    /// Indexed by the enum's own numbers, which works only while the members of AccountType count
    /// up from 0 without gaps.
    /// </summary>
    private readonly int[] balances = new int[Enum.GetValues<AccountType>().Length];

    public int money { get => this[AccountType.Money]; set => balances[(int)AccountType.Money] = value; }
    public int bill { get => this[AccountType.Bill]; set => balances[(int)AccountType.Bill] = value; }
    public int productPoint { get => this[AccountType.ProductPoint]; set => balances[(int)AccountType.ProductPoint] = value; }
    public int crystal { get => this[AccountType.Crystal]; set => balances[(int)AccountType.Crystal] = value; }
    public bool isInit => init;

    /// <summary>0 for a currency that there isn't.</summary>
    public int this[AccountType type] => Enum.IsDefined(type) ? balances[(int)type] : 0;

    public static string GetJsonType(AccountType type) => type switch
    {
        AccountType.Bill => "bill",
        AccountType.ProductPoint => "productPoint",
        AccountType.Crystal => "crystal",
        _ => "money",
    };

    public KestRequestTask TaskPull() => PullTask("account.pull");

    public bool CheckBalance(AccountType type, int amount) => Enum.IsDefined(type) && this[type] >= amount;

    /// <summary>False when the player hasn't that much.</summary>
    public bool AS_Cost(AccountChange cost, Json body)
    {
        if (cost.isNone) return true;
        if (!CheckBalance(cost.type, cost.amount)) return Refused.Misfit("DataAccount.Cost");
        // Taken before the scripts are told, so that the balance already shows the cost: with 500
        // money and a cost of 500, money is 0 by now and the second announcement follows too.
        balances[(int)cost.type] -= cost.amount;
        KestLuaClient.Announce("QuestSystem.OnAccountUse", $"{cost.type}", cost.amount);
        if (cost.type == AccountType.Money && money < 1) KestLuaClient.Announce("QuestSystem.OnTheImpoverished");
        body.Record("accountCosts", ToRecord(cost));
        return true;
    }

    public void AS_Add(AccountChange add, Json body)
    {
        if (add.isNone || !Enum.IsDefined(add.type)) return;
        balances[(int)add.type] += add.amount;
        body.RecordAmount("accountAdds", ToRecord(add), key: "type");
    }

    /// <summary>Adds an amount of either sign without telling anybody.</summary>
    public void RollBack(AccountChange change)
    {
        if (Enum.IsDefined(change.type)) balances[(int)change.type] += change.amount;
    }

    private static Json ToRecord(AccountChange change) => new() { { "type", GetJsonType(change.type) }, { "amount", change.amount } };

    // The server writes balances as texts.
    protected override void Read(Json data)
    {
        // A missing text throws in the middle of the loop; the currencies that come earlier in the
        // enum then keep their new balances.
        foreach (var type in Enum.GetValues<AccountType>()) balances[(int)type] = Numbers.ParseInt(data.Text($"{GetJsonType(type)}Str"));
    }
}
