/*
 * Lays settings and products from a server over those already held, either from a JSON object or
 * from an INI text fetched by a coroutine. Both paths put settings in through Store, so a name
 * replaces its earlier value whatever its case, and names the server leaves out keep theirs. A
 * successful fetch sets isAppConfigFromNet, after which LoadAppConfigFromNet merely calls the
 * finish callback.
 */
using System.Text;

namespace Game;

/// <content>Settings and products from a server, which win over those of the file.</content>
public partial class KestChlCfg
{
    private const string productListName = "IAPProductList";
    private const int fetchTimeout = 5;

    /// <summary>
    /// A value that is neither the product list nor a string, number or Bool is dropped without a
    /// line in the report.
    /// </summary>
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
            // With prefix "p/", appName "kest" and chlName "a", version "7" gives
            // "p/kest/7/a.ini"; an empty version drops the folder and gives "p/kest/a.ini".
            var url = appConfigVerison == "" ? $"{prefix}{appName}/{chlName}.ini" : $"{prefix}{appName}/{appConfigVerison}/{chlName}.ini";
            var check = useCertHandler ? URCertificateHandler.instance : null;
            using var request = new WebRequest(url) { timeout = fetchTimeout, certificateCheck = check };
            yield return Wait.For(request.Send());
            var header = $"{appName}({appConfigVerison})@{chlName}\n{url}";
            if (request.isError)
            {
                // The flag stays false on this path, so a later call tries again; the values held
                // so far remain in force.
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
        // Set whatever the text holds: an answer without a single setting also counts as fetched.
        isAppConfigFromNet = true;
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.StartsWith('#')) continue;
            // Trimming also removes the "\r" of a Windows line end, so "Foo = 1\r" is stored as
            // foo with "1"; a line without "=" is skipped.
            if (line.Split('=', StringSplitOptions.TrimEntries) is [var name, var value, ..]) Store(name, value);
        }
    }

    private void OverlaySetting(string name, Json value, StringBuilder report)
    {
        var text = value.text ?? value.ToString();
        report.Append($"receive: {name}={text}\n");
        // The field needs this exact name and a string, while the setting is stored under "appurl"
        // in either case.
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
            // A known id is replaced whole and in its place, a new one goes to the end: gold, gem
            // overlaid with gem, coin gives gold, gem, coin.
            var known = iapProducts.FindIndex(other => other.id == product.id);
            if (known >= 0) iapProducts[known] = product;
            else iapProducts.Add(product);
        }
    }

    /// <summary>Reads "gold|Gold pack||CNY|6" or "id=gold|price=6"; null, after an error line, for a text that is neither.</summary>
    private static KestIAPProductMeta? ReadProduct(string text)
    {
        // A bad text costs only its own product, since the caller skips null. OverflowException is
        // among the cases because the cast of the price to decimal throws it for a value beyond
        // decimal's range.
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
