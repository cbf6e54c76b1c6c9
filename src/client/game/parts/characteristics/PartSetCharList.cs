/*
 * Gathers a unit's parts into one entry per set name, so that each set can count its parts.
 */
namespace Game;

/// <summary>The part sets that are present on a unit.</summary>
public sealed class PartSetCharList
{
    public readonly List<PartSetChar> list = [];

    public void Clear() => list.Clear();
    public PartSetChar? Get(string partSetName) => list.Find(set => set.infoPartSet.name == partSetName);

    /// <summary>
    /// The first part fixes the entry's quality; names without an InfoPartSet add nothing.
    /// </summary>
    public void Add(string partSetName, string partName, int quality, int star)
    {
        if (Get(partSetName) is { } known) known.Add(partName, star);
        else if (InfoPartSet.Get(partSetName) is { } info) list.Add(new PartSetChar(info, quality, partName, star));
    }
}
