/*
 * Fills the channel's settings from an XML text, taken from the game's resources by Init or from a
 * path by InitTest. _Init checks the root, reads the plain values and then each group of bridges
 * through ReadBridge, which gives the class name and collects the parameters. Class names and
 * parameters go into parallel lists, and their shared index is what a bridge later gets in its
 * Init. Use one object for one read: a second would append the bridges again and throw on
 * parameters already present.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Game;

/// <content>Reads the channel's file; a faulty one throws.</content>
public partial class KestChlCfg
{
    private const string resourceFolder = "ChannelConfig";
    private const string rootName = "KestChannelConfig";

    /// <summary>Reads the channel that comes with the game.</summary>
    public void Init()
    {
        // Only the first text found in the folder is used.
        var file = Assets.LoadAll<TextAsset>(resourceFolder).FirstOrDefault();
        _Init(XElement.Parse(file?.text ?? throw new FileNotFoundException($"{resourceFolder} holds no channel")));
    }

    public void InitTest(string testFilePath) => _Init(XElement.Parse(File.ReadAllText(testFilePath)));

    private void _Init(XElement root)
    {
        if (root.Name != rootName) throw new InvalidDataException($"{resourceFolder}: the root is <{root.Name}>, not <{rootName}>");
        // Without an AppName the application's own name is taken without blanks, so "My Game"
        // becomes "MyGame".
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
            // A missing version keeps the value that was there before.
            appConfigVerison = settings.Element("Version")?.Value ?? appConfigVerison;
            // Settings are stored under lower-case names, so "Speed" and "speed" in one file count
            // as a duplicate and throw.
            ReadParams(settings, appConfig, lowerCase: true);
        }
        // Set last, so a file that throws on the way doesn't mark the settings as loaded.
        isLoaded = true;
        KestLog.Debug($"KestChlCfg.AppConfig(Local):\n{Report()}");
    }

    private void ReadPayment(XElement? payment)
    {
        var className = ReadBridge(payment, iapParams);
        iapClassName = className ?? "";
        // Products and item lists are read only if payment has a bridge class.
        if (payment is null || className is null) return;
        // Products without an id are left out, since nothing could look them up.
        iapProducts = [.. payment.Elements("Product").Select(ReadProduct).Where(product => product.id != "")];
        // This asks for elements in the file, not for products kept: one Product without an id
        // still rules out the item lists.
        if (!payment.Elements("Product").Any()) ReadItemLists(payment);
    }

    /// <summary>A channel without products lists prices and store ids in the order of the game's items.</summary>
    private void ReadItemLists(XElement payment)
    {
        // Items are taken in file order, and their position is all that ties a price to its item.
        var prices = payment.Elements("ItemsPrice").Elements("Item").Select(item => Numbers.ReadFloat(item.Value)).ToArray();
        // A channel that lists no prices keeps the present itemsPrice.
        if (prices.Length > 0) itemsPrice = prices;
        var mapping = string.Join(',', payment.Elements("ItemsMapping").Elements("Item").Select(item => item.Value));
        // Ids "a" and "b" are stored as "a,b". Add throws if the bridge already has a parameter of
        // this name.
        if (mapping != "") iapParams.Add("itemsMapping", mapping);
    }

    /// <summary>
    /// Missing attributes become empty texts. The store's id falls back to the product's own id,
    /// and a price that can't be read becomes 0.
    /// </summary>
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
            // A bridge without a class adds to neither list, which keeps them in step: if the
            // second of three has none, the others get the indexes 0 and 1.
            if (ReadBridge(bridge, parameters) is not { } className) continue;
            classNames.Add(className);
            paramsList.Add(parameters);
        }
    }

    /// <summary>Gives the class that a bridge names; the parameters of one that names none aren't read.</summary>
    private static string? ReadBridge(XElement? bridge, Dictionary<string, string> parameters)
    {
        // An empty class element still counts as a class; only a missing one gives null.
        if (bridge?.Element("BridgeClassName") is not { } className) return null;
        ReadParams(bridge, parameters, lowerCase: false);
        return className.Value;
    }

    private static void ReadParams(XElement owner, Dictionary<string, string> into, bool lowerCase)
    {
        foreach (var parameter in owner.Elements("Param"))
        {
            // A parameter without a name is stored under the empty name, so two of them in one
            // owner throw as duplicates.
            var name = parameter.Attribute("name")?.Value ?? "";
            if (!into.TryAdd(lowerCase ? name.ToLowerInvariant() : name, parameter.Value))
                throw new InvalidDataException($"{resourceFolder}: <{owner.Name}> has the parameter \"{name}\" twice");
        }
    }
}
