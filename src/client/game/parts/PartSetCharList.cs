namespace Game;

/// <summary>The part sets that are present on a unit.</summary>
public sealed class PartSetCharList
{
    public readonly List<PartSetChar> list = [];

    public void Clear() => list.Clear();
    public PartSetChar? Get(string partSetName) => throw new NotImplementedException();
    public void Add(string partSetName, string partName, int quality, int star) => throw new NotImplementedException();
}
