namespace Game;

/// <summary>Room for more parts, by where it comes from; scripts set it.</summary>
public class PartCapacityExtend
{
    private static readonly Dictionary<string, int> dict = [];

    static PartCapacityExtend() => Engine.OnReset(dict.Clear);

    public static int totalExtendCapacity => dict.Values.Sum();

    public int this[string name] => dict.GetValueOrDefault(name);
    public void Set(string name, int value) => dict[name] = value;
}
