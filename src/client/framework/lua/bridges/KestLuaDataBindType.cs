namespace KestLua;

/// <summary>The kinds of values that a template can give to a script.</summary>
public enum KestLuaDataBindType
{
    Array,
    String,
    Float,
    Int,
    Color,
    Object,
}
