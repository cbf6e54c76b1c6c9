using System.Xml;

namespace Game;

/// <summary>Records by a key that is one of their own attributes; each element that has the key is one record.</summary>
public abstract class XmlRecordDictionary<TKey, T> : XmlDictionary<TKey, T> where TKey : notnull where T : class
{
    /// <summary>Whether only elements of the item name are records.</summary>
    public bool checkItemName { get; set; }

    public string itemName { get; set; } = "Item";

    /// <summary>Finds the key of the element on which the reader stands; false when it has none.</summary>
    protected abstract bool HasKey(XmlReader reader, out TKey key);

    protected virtual void AddRecord(TKey key, T record) => Add(key, record);

    protected override bool ReadEntry(XmlReader reader)
    {
        if (checkItemName && reader.LocalName != itemName || !HasKey(reader, out var key)) return false;
        AddRecord(key, (T)XmlRecords.Read(reader, typeof(T)));
        return true;
    }

    protected override void WriteEntry(XmlWriter writer, TKey key, T value) => XmlRecords.Write(writer, value, typeof(T));
}

/// <summary>Records by their attribute "name"; a name that occurs twice makes the file unreadable.</summary>
public class KestXmlDictionary_Item<T> : XmlRecordDictionary<string, T> where T : class
{
    protected override bool HasKey(XmlReader reader, out string key) => (key = reader.GetAttribute("name") ?? "") != "";
}

/// <summary>Records by their attribute "id", which is above 0; of two with one id the first stays.</summary>
public class KestXmlDictionary_Id_Item<T> : XmlRecordDictionary<int, T> where T : class
{
    protected override bool HasKey(XmlReader reader, out int key) =>
        (key = Numbers.ParseInt(reader.GetAttribute("id") ?? throw new FormatException($"<{reader.LocalName}> has no id"))) > 0;

    protected override void AddRecord(int key, T record)
    {
        if (!TryAdd(key, record)) EngineLog.Error($"duplicated key :{Numbers.Text(key)}");
    }
}
