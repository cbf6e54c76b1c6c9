namespace Game;

/// <content>Changes; what doesn't lead into an object or array is ignored.</content>
public partial class KestLuaJson
{
    public void Write(string name, int value) => Put(name, value);
    public void Write(string name, float value) => Put(name, value);
    public void Write(string name, bool value) => Put(name, value);
    public void Write(string name, string value) => Put(name, value);
    public void Write(string name, KestLuaJson value) => Put(name, value.json ?? Json.none);

    public void Write(int i, int value) => Put(i, value);
    public void Write(int i, float value) => Put(i, value);
    public void Write(int i, bool value) => Put(i, value);

    /// <summary>Puts what the text says as JSON, not the text.</summary>
    public void Write(int i, string value) => Put(i, Json.Parse(value));
    public void Write(int i, KestLuaJson value) => Put(i, value.json ?? Json.none);

    public void Add(int value) => Append(value);
    public void Add(float value) => Append(value);
    public void Add(bool value) => Append(value);
    public void Add(string value) => Append(value);
    public void Add(KestLuaJson value) => Append(value.json ?? Json.none);

    /// <summary>Sets a field at the end of a path; objects that are missing on the way are made.</summary>
    private void Put(string name, Json value)
    {
        var at = json;
        while (at?.kind == JsonKind.Object)
        {
            var dot = name.IndexOf('.');
            if (dot < 0)
            {
                at.Set(name, value);
                return;
            }
            var head = name[..dot];
            if (!at.Has(head)) at.Add(head, new Json());
            (at, name) = (at[head], name[(dot + 1)..]);
        }
    }

    private void Put(int i, Json value)
    {
        if (Find(i) is not null) json![i] = value;
    }

    private void Append(Json value)
    {
        if (IsArray()) json!.Add(value);
    }
}
