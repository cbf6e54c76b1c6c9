namespace Game;

/// <summary>Whether a buff does its unit good.</summary>
public enum BuffGainType
{
    Buf, Debuf,
}
