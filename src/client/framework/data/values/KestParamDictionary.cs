/*
 * Splits a one-line text into entries and reads them back as typed values. ReadStringParam stores
 * a named part under its name and a bare part under its place written as text. Each getter lets
 * KeyOf choose between those two keys and leaves the conversion to the getters of TextDictionary.
 */
namespace Game;

/// <summary>The values of a one-line text such as "id=gold|title=Gold|4.99", by name or else by place.</summary>
public class KestParamDictionary : TextDictionary
{
    /// <summary>Reads the parts between the separators: "name=value", or a bare value, which goes by its place from 0.</summary>
    public virtual void ReadStringParam(string str, char split = ',')
    {
        // Old entries go first, so every call replaces the whole content, even if the new text is
        // empty.
        Clear();
        var parts = str.Split(split);
        for (var i = 0; i < parts.Length; i++)
        {
            // An empty part is skipped but still counts as a place: in "a||b" split at '|', "b" is
            // stored under 2.
            if (parts[i] == "") continue;
            if (!parts[i].Contains('=')) Add(Numbers.Text(i), parts[i]);
            else if (parts[i].Split('=') is [var name, var value]) Add(name.Trim(), value.Trim());
        }
    }

    public string GetStr(int index, string? name, string defaultValue = "") => base.GetStr(KeyOf(index, name), defaultValue);
    public int GetInt(int index, string? name, int defaultValue = 0) => GetInt(KeyOf(index, name), defaultValue);
    public float GetFloat(int index, string? name, float defaultValue = 0) => GetFloat(KeyOf(index, name), defaultValue);
    public bool GetBool(int index, string? name, bool defaultValue = false) => GetBool(KeyOf(index, name), defaultValue);
    public object GetEnum(int index, string? name, Type type, object defaultValue) => GetEnum(KeyOf(index, name), type, defaultValue);

    public T GetEnum<T>(int index, string? name, T defaultValue) where T : struct, Enum => GetEnum(KeyOf(index, name), defaultValue);

    public object GetEnumCombin(int index, string? name, Type type, object defaultValue) =>
        GetEnumCombin(KeyOf(index, name), type, defaultValue);

    public T GetEnumCombin<T>(int index, string? name, T defaultValue) where T : struct, Enum =>
        GetEnumCombin(KeyOf(index, name), defaultValue);

    public string[]? GetStrList(int index, string? name, char split = ',', string[]? defaultValue = null) =>
        GetStrList(KeyOf(index, name), split, defaultValue);

    public DateTime GetDateTime(int index, string? name, DateTime defaultValue) => GetDateTime(KeyOf(index, name), defaultValue);
    public DateTime GetDateTime(int index, string? name) => GetDateTime(KeyOf(index, name));
    public Color GetColor(int index, string? name, Color defaultValue) => GetColor(KeyOf(index, name), defaultValue);

    /// <summary>
    /// The name wins if it is present. In "id=gold|4.99", index 1 with the absent name "price"
    /// finds 4.99, but index 0 finds nothing, because "gold" is stored only under "id".
    /// </summary>
    private string KeyOf(int index, string? name) => name is not null && ContainsKey(name) ? name : Numbers.Text(index);
}
