using System.Xml.Serialization;

namespace Game;

/// <summary>Something that a shop or a forge offers. Scripts load the offers from files, and a server may change them.</summary>
public abstract class InfoOffer
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public bool enable = true;

    /// <summary>A server has changed it.</summary>
    [XmlAttribute] public bool fromServer;

    /// <summary>The offer's text, the column that shows it, and the template of its panel.</summary>
    [XmlAttribute] public string content = "", showColumn = "Other", itemPanelName = "";

    [XmlAttribute] public float sort;
    [XmlAttribute] public string verison = "";

    /// <summary>Takes over what a server says. An offer whose goods or price can't be read is withdrawn, and not changed.</summary>
    public void LoadFromServer(Json? data)
    {
        enable = data is not null && KestJSONObjectReader.ReadBool(data, "enable", true) && TryRead(data);
        if (!enable) return;
        fromServer = true;
        content = TextOr(data!, "content", content);
        showColumn = TextOr(data!, "showColumn", showColumn);
        sort = PositiveOr(data!, "sort", sort);
        verison = TextOr(data!, "version", verison);
        itemPanelName = TextOr(data!, "prefab", itemPanelName);
    }

    /// <summary>Reads what only this sort of offer has; all that can fail comes before the first change.</summary>
    protected abstract void Read(Json data);

    protected static InfoReward[] ReadRewards(Json data) => [.. ArrayOf(data, "rewards").Select(reward => new InfoReward(reward))];

    protected static IReadOnlyList<Json> ArrayOf(Json data, string key) =>
        data[key] is { kind: JsonKind.Array } array ? array.items : throw new FormatException($"there is no list \"{key}\"");

    protected static string TextOr(Json data, string key, string kept) => data[key]?.text is { Length: > 0 } text ? text : kept;
    protected static float PositiveOr(Json data, string key, float kept) => data[key]?.number is > 0 and var number ? number : kept;

    protected static InfoControllerParam? Controller(Json data, string key) =>
        data[key]?.text is { Length: > 0 } controller ? new InfoControllerParam { name = controller } : null;

    private bool TryRead(Json data)
    {
        try
        {
            Read(data);
            return true;
        }
        catch (Exception error) when (error is FormatException or ArgumentException)
        {
            KestLog.Error($"{GetType().Name}.LoadFromServer: {name} is withdrawn: {error.Message}");
            return false;
        }
    }
}
