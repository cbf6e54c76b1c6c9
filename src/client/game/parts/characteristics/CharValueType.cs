namespace Game;

/// <summary>How the value of a characteristic is rounded and printed.</summary>
public enum CharValueType
{
    Int, Float, Bool,
}
