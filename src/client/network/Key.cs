namespace KeyComponent;

/// <summary>The product key, which only genuine games of a deployment are given.</summary>
public sealed class Key(DeploymentKeys keys)
{
    private readonly string protectKeyStr = keys.productProtectKey;
    private readonly string mainKeyStr = keys.productKey;

    public Key() : this(DeploymentKeys.current)
    {
    }

    /// <summary>The key as lower-case hex.</summary>
    public string Get() => KestSecurity.BytesToHexString(SecurityCfg.Unwrap(protectKeyStr, mainKeyStr), upperOrLower: false);
}
