/*
 * Loads the incident categories from the IncidentList JSON table into a shared list, in file
 * order, and a dictionary keyed by name. Init fills both through Read, which turns one record into
 * a category; after an exception both are left empty, so no partly read table stays behind.
 */
namespace Game;

/// <summary>A category of incidents, and the kinds of incidents that it names.</summary>
public class InfoIncidentList
{
    public static List<InfoIncidentList> list { get; } = [];
    public static Dictionary<string, InfoIncidentList> dict { get; } = [];

    public int id, triggerCD;
    public string name = "", category = "";
    public List<string> incidentTypeList = [];

    /// <summary>Reads the categories; scripts call it when they need them.</summary>
    public static void Init()
    {
        // Without clearing, a second call would repeat the list and fail on the first name already
        // in the dictionary.
        list.Clear();
        dict.Clear();
        try
        {
            var file = new KestLuaJson(Tables.resources.LoadText(Tables.define, "IncidentList", "json") ?? "");
            for (var i = 0; i < file.ArrayLength(); i++) list.Add(Read(file.Read(i)!));
            // Add throws on a repeated name, so a single duplicate sends the whole load to the
            // catch.
            foreach (var category in list) dict.Add(category.name, category);
        }
        catch (Exception error)
        {
            list.Clear();
            dict.Clear();
            KestLog.Warning($"InfoIncidentCategory.Init Failed : {error.Message}{error.StackTrace}");
        }
    }

    /// <summary>
    /// With "Content", a randomParam of "A|B" gives two types; with "Name" the same text stays one
    /// type.
    /// </summary>
    private static InfoIncidentList Read(KestLuaJson json) => new()
    {
        id = json.ReadInt("id"),
        category = json.ReadStr("category") ?? "",
        name = json.ReadStr("name") ?? "",
        triggerCD = json.ReadInt("triggerCD"),
        incidentTypeList = json.ReadStr("randomMode") switch
        {
            "Content" => [.. (json.ReadStr("randomParam") ?? "").Split('|')],
            "Name" => [json.ReadStr("randomParam") ?? ""],
            _ => [],
        },
    };
}
