using System.Xml;

namespace Game;

/// <summary>Reads the blocks of skills and characteristics in a part's definition.</summary>
internal static class PartBlocks
{
    /// <summary>Loads each entry of a block; one that fails is logged and left out.</summary>
    internal static void Load(XmlElement? block, string entry, Part part, string loader, Action<XmlElement> load)
    {
        if (block is null) return;
        foreach (var element in block.FindAll(entry))
            try
            {
                load(element);
            }
            catch (Exception failure)
            {
                KestLog.Error($"part[{part.name}] {loader} exception:{failure}");
            }
    }

    /// <summary>Whether the part has the stars that an entry of a star-up block asks for, and how many those are.</summary>
    internal static bool IsStarUpUnlocked(XmlElement element, Part part, int lowestCondition, out int stars)
    {
        stars = 0;
        var condition = KestXmlUtils.ReadAttrInt(element, "condition", 0);
        if (condition >= lowestCondition && condition <= 5) stars = ConfigPartQuality._.StarUpUnlockCharCondition[part.quality][condition];
        else KestLog.Error($"part[{part.name}] _StarUpUnlock condition error, condition=[{condition}]");
        return stars >= 1 && part.dataPart!.star >= stars;
    }
}
