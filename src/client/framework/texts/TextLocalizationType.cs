namespace Game;

/// <summary>The language files that every language has.</summary>
public enum TextLocalizationType
{
    Common = 0,
    UI = 1,
    Core = 2,
    Scene = 3,
}
