namespace Game;

/// <summary>What the player has of each currency.</summary>
public class DataAccount
{
    private readonly int[] balances = new int[Enum.GetValues<AccountType>().Length];

    public bool isInit { get; private set; }
    public int money => this[AccountType.Money];
    public int bill => this[AccountType.Bill];
    public int productPoint => this[AccountType.ProductPoint];
    public int crystal => this[AccountType.Crystal];
    public int this[AccountType type] => balances[(int)type];

    public static string GetJsonType(AccountType type) => type switch
    {
        AccountType.Bill => "bill",
        AccountType.ProductPoint => "productPoint",
        AccountType.Crystal => "crystal",
        _ => "money",
    };

    public void FillData(Json reply) => isInit |= reply.Read("account", "DataAccount.FillData", record =>
    {
        for (var type = 0; type < balances.Length; type++) balances[type] = KestJSONObjectReader.ReadInt(record, GetJsonType((AccountType)type));
    });

    public bool CheckBalance(AccountType type, int amount) => this[type] >= amount;
}
