namespace Game;

/// <summary>What a filter of parts looks at.</summary>
[Flags]
public enum PartFilterType
{
    None = 0, PartSub = 2, PartSub2 = 4, PartRType = 8, SlotLayer = 16, Quality = 32, Name = 64, OnlyNoInstall = 128, OperEnable = 256,
    LockFlag = 512, Star = 1024, Level = 2048, PartCategoryMain = 4096,
}
