namespace Game;

/// <summary>What an extension is for.</summary>
public enum ExtendSubType
{
    Structure, Decorate, Command, Thruster,
}
