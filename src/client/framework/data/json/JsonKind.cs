namespace Game;

/// <summary>What a JSON value is.</summary>
public enum JsonKind
{
    Null, String, Number, Bool, Object, Array,
}
