namespace Game;

/// <summary>What percentage more damage an attack does to each class of target.</summary>
public sealed class AntiList
{
    public const int length = 8;

    public readonly float[] antiList = new float[length];

    public float this[int index]
    {
        get => antiList[index];
        set => antiList[index] = value;
    }

    public AntiList Copy()
    {
        var copy = new AntiList();
        antiList.CopyTo(copy.antiList, 0);
        return copy;
    }
}
