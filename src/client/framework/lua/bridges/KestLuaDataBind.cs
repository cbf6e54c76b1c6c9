namespace KestLua;

/// <summary>A value that a template gives to the object of a script class, under the name of a field.</summary>
public sealed class KestLuaDataBind
{
    [Authored] public string name = "";
    [Authored] public KestLuaDataBindType type;

    /// <summary>The kind of the elements of an array.</summary>
    [Authored] public KestLuaDataBindType arrayType;

    [Authored] public string value = "";
    [Authored] public EngineObject? valueObject;
    [Authored] public string[] valueArray = [];
    [Authored] public EngineObject?[] valueObjectArray = [];

    /// <summary>Writes the value into a table of the scripts.</summary>
    public void Apply(LuaTable table)
    {
        if (type != KestLuaDataBindType.Array) table.RawSet(name, Get());
        else if (GetArray() is { } array) table.RawSet(name, array);
    }

    public object? Get() => type == KestLuaDataBindType.Object ? valueObject : GetValue(type, value);

    public int GetLength()
    {
        if (type != KestLuaDataBindType.Array) return 0;
        return arrayType == KestLuaDataBindType.Object ? valueObjectArray.Length : valueArray.Length;
    }

    public object? GetElement(int index)
    {
        if (index < 0 || index >= GetLength()) return null;
        return arrayType == KestLuaDataBindType.Object ? valueObjectArray[index] : GetValue(arrayType, valueArray[index]);
    }

    /// <summary>Reads the text of a value; arrays and objects have none.</summary>
    public static object? GetValue(KestLuaDataBindType type, string text) => type switch
    {
        KestLuaDataBindType.String => text,
        KestLuaDataBindType.Float => Numbers.ReadFloat(text),
        KestLuaDataBindType.Int => Numbers.ReadInt(text),
        KestLuaDataBindType.Color => KestColor.HexStrToColor(text),
        _ => null,
    };

    public static string SetValue(KestLuaDataBindType type, object? value) => type switch
    {
        KestLuaDataBindType.Color => KestColor.ColorToHexStr((Color)value!),
        KestLuaDataBindType.Array or KestLuaDataBindType.Object => "",
        _ => string.Create(Numbers.culture, $"{value}"),
    };

    private object? GetArray() => arrayType switch
    {
        KestLuaDataBindType.String => valueArray,
        KestLuaDataBindType.Float => Array.ConvertAll(valueArray, text => Numbers.ReadFloat(text)),
        KestLuaDataBindType.Int => Array.ConvertAll(valueArray, text => Numbers.ReadInt(text)),
        KestLuaDataBindType.Color => Array.ConvertAll(valueArray, KestColor.HexStrToColor),
        KestLuaDataBindType.Object => valueObjectArray,
        _ => null,
    };
}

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
