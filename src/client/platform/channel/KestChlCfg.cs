namespace Game;

/// <summary>What differs between the channels through which the game reaches players: bridges, products and named settings.</summary>
public partial class KestChlCfg
{
    public List<string> adsClassNameList = [];
    public List<Dictionary<string, string>> adsParamsList = [];
    public string iapClassName = "";
    public Dictionary<string, string> iapParams = [];
    public List<string> analyticsClassNameList = [];
    public List<Dictionary<string, string>> analyticsParamsList = [];
    public string shareClassName = "";
    public Dictionary<string, string> shareParams = [];
    public List<string> userAgentClassNameList = [];
    public List<Dictionary<string, string>> userAgentParamsList = [];
    public string systemUtilsClassName = "";
    public Dictionary<string, string> systemUtilsParams = [];

    /// <summary>The named settings; all keys are lower case.</summary>
    public Dictionary<string, string> appConfig = [];

    public bool isAppConfigFromNet;

    /// <summary>The folder in which a server has the settings for this build.</summary>
    public string appConfigVerison = "Default";

    public string appName = "";

    /// <summary>The game's page in the store.</summary>
    public string appUrl = "";

    public string chlName = "";
    public List<KestIAPProductMeta> iapProducts = [];

    /// <summary>Prices by the place of the item, for channels without products.</summary>
    public float[]? itemsPrice;

    public bool isLoaded { get; private set; }

    public string GetAppConfig(string name, string defaultValue = "") => Find(name) ?? defaultValue;
    public bool HasAppConfig(string name) => Find(name) is not null;
    public int GetAppConfigInt(string name, int defaultValue = 0) => Numbers.ReadInt(Find(name), defaultValue);

    public bool GetAppConfigBool(string name, bool defaultValue = false) => Find(name) is { } text ? KestINIFile.IsYes(text) : defaultValue;

    /// <summary>One switch for each character of a text such as "0101"; the default fills up a shorter one.</summary>
    public bool[] GetAppConfigBoolFlag(string name, string defaultFlag)
    {
        var stored = GetAppConfig(name);
        return [.. stored.Concat(defaultFlag.Skip(stored.Length)).Select(flag => flag == '1')];
    }

    public Dictionary<string, string>? GetAdsParams(string name) =>
        adsClassNameList.IndexOf(name) is >= 0 and var index ? adsParamsList[index] : null;

    private string? Find(string name) =>
        appConfig.TryGetValue(name, out var value) ? value : appConfig.GetValueOrDefault(name.ToLowerInvariant());

    private void Store(string name, string value) => appConfig[name.ToLowerInvariant()] = value;

    private string Report()
    {
        var settings = string.Concat(appConfig.Select(entry => $"{entry.Key}={entry.Value}\n"));
        var products = string.Concat(iapProducts.Select(product => $"{product.id}\n"));
        return $"{settings}* IAP-Products:\n{products}";
    }
}
