namespace Game;

/// <summary>Records of one owner by name, such as the effects of a model.</summary>
public abstract class NamedRecords<T> : KestXmlDictionary_Item<T> where T : class
{
    protected NamedRecords(string itemName)
    {
        checkItemName = true;
        this.itemName = itemName;
    }

    public T? Get(string name) => this.GetValueOrDefault(name);

    /// <summary>Takes over the records of another list; they replace those of the same name.</summary>
    public void Merge(NamedRecords<T>? other)
    {
        if (other is null) return;
        foreach (var (name, record) in other) this[name] = record;
    }

    /// <summary>Takes over the records of another list; a name that is here already is an error.</summary>
    public void Copy(NamedRecords<T> other)
    {
        foreach (var (name, record) in other) Add(name, record);
    }
}
