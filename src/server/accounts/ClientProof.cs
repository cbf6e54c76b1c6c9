namespace Server;

/// <summary>
/// The server's half of the keys: checks that a request comes from a game of this deployment, and wraps the tokens for it.
/// </summary>
public sealed class ClientProof(DeploymentKeys keys)
{
    private readonly byte[] mainKey = SecurityCfg.Unwrap(keys.protectKey, keys.mainKey);
    private readonly string? productKey = keys.productKey == "" ? null : new KeyComponent.Key(keys).Get();

    /// <summary>Refuses a game with other keys. That is no fault of the player's, so the code lets the game keep his account.</summary>
    public void Check(Json body)
    {
        var deviceId = body.Text("deviceId");
        var auth = SecurityCfg.Auth(mainKey, deviceId, body.Text("password"), body.Text("hello"), keys.authText);
        Refusal.Unless(deviceId != "");
        Refusal.Unless(Tokens.AreEqual(auth, body.Text("auth")));
        Refusal.Unless(IsCertified(deviceId, body.Text("pcert")));
    }

    public string Wrap(string loginToken) => KestSecurity.Encrypt(mainKey, loginToken);

    /// <param name="pcert">A letter that tells which key has made it, and then the certificate.</param>
    private bool IsCertified(string deviceId, string pcert)
    {
        if (pcert == "") return false;
        var key = pcert[..1] == SecurityCfg.fromEditorKey ? keys.editorKey : productKey;
        return key is not null && Tokens.AreEqual(SecurityCfg.Certificate(mainKey, deviceId, key), pcert[1..]);
    }
}
