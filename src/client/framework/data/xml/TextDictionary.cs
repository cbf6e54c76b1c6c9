using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Named texts that are read as values; an absent name gives the default, a text that doesn't fit is an error.</summary>
public abstract class TextDictionary : Dictionary<string, string>
{
    /// <summary>The file and the element that the texts come from, for errors.</summary>
    private protected string origin = "";

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetStr(string name, string? defaultValue = "") => TryGetValue(name, out var text) ? text : defaultValue;

    public int GetInt(string name, int defaultValue = 0) => Read(name, defaultValue, Numbers.ParseInt);
    public float GetFloat(string name, float defaultValue = 0) => Read(name, defaultValue, Numbers.ParseFloat);

    /// <summary>Words for true are true, every other text is false.</summary>
    public bool GetBool(string name, bool defaultValue = false) =>
        TryGetValue(name, out var text) ? KestStrReader.IsTrueWord(text) : defaultValue;

    public object GetEnum(string name, Type type, object defaultValue) => Read(name, defaultValue, text => Enums.Parse(type, text));

    public T GetEnum<T>(string name, T defaultValue) where T : struct, Enum => Read(name, defaultValue, Enums.Parse<T>);

    /// <summary>Combines the members that stand between the "|" of the text.</summary>
    public object GetEnumCombin(string name, Type type, object defaultValue) =>
        Read(name, defaultValue, text => text != "" ? KestStrReader.ParseFlags(text, type) : defaultValue);

    public T GetEnumCombin<T>(string name, T defaultValue) where T : struct, Enum => (T)GetEnumCombin(name, typeof(T), defaultValue);

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string[]? GetStrList(string name, char split = ',', string[]? defaultValue = null) =>
        KestStrReader.ReadStrList(GetStr(name), split, defaultValue);

    public DateTime GetDateTime(string name, DateTime defaultValue) => KestStrReader.ReadDateTime(GetStr(name), defaultValue);
    public DateTime GetDateTime(string name) => GetDateTime(name, KestDateTime.NO_INIT_DATETIME);

    /// <summary>A colour as RRGGBBAA, with or without "#".</summary>
    public Color GetColor(string name, Color defaultValue) =>
        TryGetValue(name, out var text) ? KestColor.HexStrToColor(text, defaultValue) : defaultValue;

    private T Read<T>(string name, T defaultValue, Func<string, T> parse) =>
        TryGetValue(name, out var text) ? FieldValue.Parse(origin, name, text, parse) : defaultValue;
}
