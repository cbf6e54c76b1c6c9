using System.Globalization;
using System.Text;
using System.Xml.Linq;

namespace Game;

/// <summary>What differs between the channels through which the game reaches players: bridges, products and named settings.</summary>
public class KestChlCfg
{
    private const string resourceFolder = "ChannelConfig";
    private const string rootName = "KestChannelConfig";
    private const string productListName = "IAPProductList";
    private const int fetchTimeout = 5;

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

    /// <summary>Reads the channel that comes with the game.</summary>
    public void Init()
    {
        var file = Assets.LoadAll<TextAsset>(resourceFolder).FirstOrDefault();
        _Init(XElement.Parse(file?.text ?? throw new FileNotFoundException($"{resourceFolder} holds no channel")));
    }

    public void InitTest(string testFilePath) => _Init(XElement.Parse(File.ReadAllText(testFilePath)));

    private void _Init(XElement root)
    {
        if (root.Name != rootName) throw new InvalidDataException($"{resourceFolder}: the root is <{root.Name}>, not <{rootName}>");
        appName = root.Element("AppName")?.Value ?? Application.name.Replace(" ", "");
        chlName = root.Element("ChannelName")?.Value ?? throw new InvalidDataException($"{resourceFolder}: <ChannelName> is missing");
        appUrl = root.Element("AppURL")?.Value ?? "";
        ReadPayment(root.Element("IAP"));
        ReadBridges(root.Elements("Ads"), adsClassNameList, adsParamsList);
        ReadBridges(root.Elements("Analytics"), analyticsClassNameList, analyticsParamsList);
        ReadBridges(root.Elements("UserAgent"), userAgentClassNameList, userAgentParamsList);
        shareClassName = ReadBridge(root.Element("Share"), shareParams) ?? "";
        systemUtilsClassName = ReadBridge(root.Element("SystemUtils"), systemUtilsParams) ?? "";
        if (root.Element("AppConfig") is { } settings)
        {
            appConfigVerison = settings.Element("Version")?.Value ?? appConfigVerison;
            ReadParams(settings, appConfig, lowerCase: true);
        }
        isLoaded = true;
        KestLog.Debug($"KestChlCfg.AppConfig(Local):\n{Report()}");
    }

    private void ReadPayment(XElement? payment)
    {
        var className = ReadBridge(payment, iapParams);
        iapClassName = className ?? "";
        if (payment is null || className is null) return;
        iapProducts = [.. payment.Elements("Product").Select(ReadProduct).Where(product => product.id != "")];
        if (!payment.Elements("Product").Any()) ReadItemLists(payment);
    }

    /// <summary>A channel without products lists prices and store ids in the order of the game's items.</summary>
    private void ReadItemLists(XElement payment)
    {
        var prices = payment.Elements("ItemsPrice").Elements("Item").Select(item => Numbers.ReadFloat(item.Value)).ToArray();
        if (prices.Length > 0) itemsPrice = prices;
        var mapping = string.Join(',', payment.Elements("ItemsMapping").Elements("Item").Select(item => item.Value));
        if (mapping != "") iapParams.Add("itemsMapping", mapping);
    }

    private static KestIAPProductMeta ReadProduct(XElement product)
    {
        return new KestIAPProductMeta
        {
            id = Text("id"),
            payProductId = Text("payProductId") is { Length: > 0 } payId ? payId : Text("id"),
            priceString = Text("priceString"),
            price = decimal.TryParse(Text("price"), NumberStyles.Number, Numbers.culture, out var price) ? price : 0,
            title = Text("title"),
            description = Text("description"),
            isoCurrencyCode = Text("isoCurrencyCode"),
        };

        string Text(string name) => product.Attribute(name)?.Value ?? "";
    }

    private static void ReadBridges(IEnumerable<XElement> bridges, List<string> classNames, List<Dictionary<string, string>> paramsList)
    {
        foreach (var bridge in bridges)
        {
            var parameters = new Dictionary<string, string>();
            if (ReadBridge(bridge, parameters) is not { } className) continue;
            classNames.Add(className);
            paramsList.Add(parameters);
        }
    }

    /// <summary>Gives the class that a bridge names; the parameters of one that names none aren't read.</summary>
    private static string? ReadBridge(XElement? bridge, Dictionary<string, string> parameters)
    {
        if (bridge?.Element("BridgeClassName") is not { } className) return null;
        ReadParams(bridge, parameters, lowerCase: false);
        return className.Value;
    }

    private static void ReadParams(XElement owner, Dictionary<string, string> into, bool lowerCase)
    {
        foreach (var parameter in owner.Elements("Param"))
        {
            var name = parameter.Attribute("name")?.Value ?? "";
            if (!into.TryAdd(lowerCase ? name.ToLowerInvariant() : name, parameter.Value))
                throw new InvalidDataException($"{resourceFolder}: <{owner.Name}> has the parameter \"{name}\" twice");
        }
    }

    public void LoadAppConfigJson(Json json)
    {
        var report = new StringBuilder("KestChlCfg.LoadAppConfigJson:\n");
        foreach (var (name, value) in json.fields.Zip(json.items))
        {
            if (name == productListName) OverlayProducts(value, report);
            else if (value.kind is JsonKind.String or JsonKind.Number or JsonKind.Bool) OverlaySetting(name, value, report);
        }
        KestLog.Debug($"{report}* AppConfig(LoadAppConfigJson):\n{Report()}");
    }

    /// <summary>Fetches the settings file of this build and channel, unless that has succeeded before.</summary>
    public IEnumerator<Wait> LoadAppConfigFromNet(string prefix, bool useCertHandler, Action? onLoadFinishCallback,
        Action? onLoadFailCallback)
    {
        if (!isAppConfigFromNet)
        {
            var url = appConfigVerison == "" ? $"{prefix}{appName}/{chlName}.ini" : $"{prefix}{appName}/{appConfigVerison}/{chlName}.ini";
            var check = useCertHandler ? URCertificateHandler.instance : null;
            using var request = new WebRequest(url) { timeout = fetchTimeout, certificateCheck = check };
            yield return Wait.For(request.Send());
            var header = $"{appName}({appConfigVerison})@{chlName}\n{url}";
            if (request.isError)
            {
                onLoadFailCallback?.Invoke();
                EngineLog.Info($"{header}\nGet AppConfig INI fail {request.error}");
                yield break;
            }
            EngineLog.Info($"{header}\nGet AppConfig INI OK :\n{request.text}");
            OverlayLines(request.text);
        }
        onLoadFinishCallback?.Invoke();
    }

    private void OverlayLines(string text)
    {
        isAppConfigFromNet = true;
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.StartsWith('#')) continue;
            if (line.Split('=', StringSplitOptions.TrimEntries) is [var name, var value, ..]) Store(name, value);
        }
    }

    private void OverlaySetting(string name, Json value, StringBuilder report)
    {
        var text = value.text ?? value.ToString();
        report.Append($"receive: {name}={text}\n");
        if (name == nameof(appUrl) && value.kind == JsonKind.String) appUrl = text;
        Store(name, text);
    }

    private void OverlayProducts(Json list, StringBuilder report)
    {
        if (list.kind != JsonKind.Array)
        {
            KestLog.Error($"KestChlCfg.LoadAppConfigJson: {productListName} must be an array");
            return;
        }
        foreach (var element in list)
        {
            if (element.text is not { } text) continue;
            report.Append($"receive IAP-Product: {text}\n");
            if (ReadProduct(text) is not { } product) continue;
            var known = iapProducts.FindIndex(other => other.id == product.id);
            if (known >= 0) iapProducts[known] = product;
            else iapProducts.Add(product);
        }
    }

    /// <summary>Reads "gold|Gold pack||CNY|6" or "id=gold|price=6"; null, after an error line, for a text that is neither.</summary>
    private static KestIAPProductMeta? ReadProduct(string text)
    {
        try
        {
            var parts = new KestParamDictionary();
            parts.ReadStringParam(text, '|');
            return new KestIAPProductMeta
            {
                id = parts.GetStr(0, "id"),
                title = parts.GetStr(1, "title"),
                description = parts.GetStr(2, "description"),
                isoCurrencyCode = parts.GetStr(3, "isoCurrencyCode"),
                price = (decimal)parts.GetFloat(4, "price"),
                priceString = parts.GetStr(5, "priceString"),
                payProductId = parts.GetStr(6, "payProductId"),
            };
        }
        catch (Exception error) when (error is ArgumentException or FormatException or OverflowException)
        {
            KestLog.Error($"KestChlCfg.LoadAppConfigJson: the product \"{text}\" can't be read: {error.Message}");
            return null;
        }
    }
}
