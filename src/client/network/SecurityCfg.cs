namespace Game;

/// <summary>Makes the proofs that every account request carries, and reads the login token of the answer.</summary>
public static class SecurityCfg
{
    public const string fromDevice = "A";
    public const string fromEditorKey = "B";
    public const string fromDevelopment = "C";
    public const string fromNowhere = "X";

    private const int helloLength = 8;

    private static byte[] mainKey = [];
    private static string authText = "";
    private static string pkey = "";

    static SecurityCfg() => Engine.OnReset(() => UseProductKey("", fromNowhere));

    /// <summary>One letter that tells where the product key came from.</summary>
    public static string pkeySource { get; private set; } = fromNowhere;

    private static bool isDevelopment => KestURConfig.devMode;

    public static void Init()
    {
        var keys = DeploymentKeys.current;
        mainKey = Unwrap(keys.protectKey, keys.mainKey);
        authText = keys.authText;
        if (ReadProductKey(keys) is { } product)
        {
            KestLog.Info("Use product key");
            UseProductKey(product, isDevelopment ? fromDevelopment : fromDevice);
        }
        else if (isDevelopment)
        {
            KestLog.Info("Use editor key");
            UseProductKey(keys.editorKey, fromEditorKey);
        }
        else
        {
            KestLog.Error("no key found");
            UseProductKey("", fromNowhere);
        }
    }

    /// <summary>The proof of a request; <paramref name="hello"/> is drawn anew each time and has to be sent along.</summary>
    public static string MakeAuth(string deviceId, string password, out string hello)
    {
        hello = string.Concat(Enumerable.Range(0, helloLength).Select(_ => KestRandom.Range(0, 10)));
        return Auth(mainKey, deviceId, password, hello, authText);
    }

    /// <summary>The certificate of the product for this device; empty without a product key.</summary>
    public static string MakePCert(string deviceId, string password) => pkey == "" ? "" : pkeySource + Certificate(mainKey, deviceId, pkey);

    public static string DecryptMainKey(string cipherText) => KestSecurity.Decrypt(mainKey, cipherText);

    /// <summary>Deciphers a key that is stored under another one; both are hex.</summary>
    public static byte[] Unwrap(string protectKey, string storedKey) =>
        KestSecurity.Decrypt(KestSecurity.HexStringToBytes(protectKey), KestSecurity.HexStringToBytes(storedKey));

    /// <summary>The proof as both sides work it out.</summary>
    public static string Auth(byte[] mainKey, string deviceId, string password, string hello, string authText) =>
        KestSecurity.Encrypt(mainKey, deviceId + password + hello + authText);

    /// <summary>The certificate, without its first letter, as both sides work it out.</summary>
    public static string Certificate(byte[] mainKey, string deviceId, string productKey) =>
        KestSecurity.Encrypt(mainKey, KestSecurity.MD5($"{deviceId}:{productKey}", upperOrLower: true));

    private static void UseProductKey(string key, string source) => (pkey, pkeySource) = (key, source);

    private static string? ReadProductKey(DeploymentKeys keys)
    {
        if (keys.productKey == "") return Lacking("load key file fail");
        if (keys.productProtectKey == "") return Lacking("get key method fail");
        try
        {
            return new KeyComponent.Key(keys).Get();
        }
        catch (Exception error)
        {
            return Lacking($"load key exception: {error.Message}");
        }
    }

    private static string? Lacking(string reason)
    {
        if (!isDevelopment) KestLog.Error(reason);
        return null;
    }
}
