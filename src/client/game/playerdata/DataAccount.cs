/*
 * Keeps one balance for each AccountType in an array that Read fills and the indexer reads.
 */
namespace Game;

/// <summary>What the player has of each currency.</summary>
public class DataAccount() : DataMirror(dataTarget)
{
    public const string dataTarget = "account";

    /// <summary>
    /// Indexed by the enum's number, so the values of AccountType must run from 0 without gaps.
    /// </summary>
    private readonly int[] balances = new int[Enum.GetValues<AccountType>().Length];

    public int money => this[AccountType.Money];
    public int bill => this[AccountType.Bill];
    public int productPoint => this[AccountType.ProductPoint];
    public int crystal => this[AccountType.Crystal];
    public int this[AccountType type] => balances[(int)type];

    /// <summary>
    /// A new type needs its own arm here, or Read gives it the balance of money.
    /// </summary>
    public static string GetJsonType(AccountType type) => type switch
    {
        AccountType.Bill => "bill",
        AccountType.ProductPoint => "productPoint",
        AccountType.Crystal => "crystal",
        _ => "money",
    };

    public bool CheckBalance(AccountType type, int amount) => this[type] >= amount;

    // The server writes balances as texts.
    protected override void Read(Json data)
    {
        // Bill, for example, is read from "billStr".
        foreach (var type in Enum.GetValues<AccountType>()) balances[(int)type] = Numbers.ParseInt(data.Text($"{GetJsonType(type)}Str"));
    }
}
