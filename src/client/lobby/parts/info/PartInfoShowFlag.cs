namespace Game;

/// <summary>What the panel of a part shows beyond the usual.</summary>
[Flags]
public enum PartInfoShowFlag
{
    None = 0, SellPrice = 2, LevelUpPrice = 4, InstallState = 8, MainframeInfo = 16,
}
