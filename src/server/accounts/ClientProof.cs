using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>
/// The server's half of the keys: checks that a request comes from a game of this deployment, and wraps the tokens for it.
/// </summary>
public sealed class ClientProof(DeploymentKeys keys)
{
    private readonly byte[] mainKey = SecurityCfg.Unwrap(keys.protectKey, keys.mainKey);
    private readonly string? productKey = keys.productKey == "" ? null : new KeyComponent.Key(keys).Get();

    /// <summary>Other keys are no fault of the player's, so their code is none that makes his game forget the account.</summary>
    public void Check(Json body)
    {
        var deviceId = body.Text("deviceId");
        var auth = SecurityCfg.Auth(mainKey, deviceId, body.Text("password"), body.Text("hello"), keys.authText);
        Refusal.Unless(deviceId != "" && Same(auth, body.Text("auth")) && IsCertified(deviceId, body.Text("pcert")));
    }

    public string Wrap(string loginToken) => KestSecurity.Encrypt(mainKey, loginToken);

    private bool IsCertified(string deviceId, string pcert) =>
        pcert != "" && (pcert[..1] == SecurityCfg.fromEditorKey ? keys.editorKey : productKey) is { } key
        && Same(SecurityCfg.Certificate(mainKey, deviceId, key), pcert[1..]);

    private static bool Same(string expected, string given) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(given));
}
