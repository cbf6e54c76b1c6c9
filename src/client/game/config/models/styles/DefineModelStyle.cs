/*
 * Builds two lookups from one folder of XML documents: model styles by art style and source name,
 * and sprite names by look. Init sorts the documents by file name into ReadLooks or ReadStyles,
 * then replaces both lookups together. ReadStyles resolves models through InfoModel, so
 * InfoModel.Init has to run first. Get also writes: a name without a style is added to the common
 * table.
 */
using System.Xml;

namespace Game;

/// <summary>What models and their pictures look like, by art style and name.</summary>
public static class DefineModelStyle
{
    private static StyleTable<ModelStyle> styles = new();

    /// <summary>By look: the picture of each part and unit.</summary>
    private static Dictionary<string, Dictionary<string, string>> spriteLookSyltes = [];

    public static bool Init() => Tables.Load(nameof(DefineModelStyle), () =>
    {
        var (loaded, looks) = (new StyleTable<ModelStyle>(), new Dictionary<string, Dictionary<string, string>>());
        foreach (var (file, doc) in Tables.resources.LoadAllXmlDoc($"{Tables.define}/ModelStyle"))
        {
            var name = file.ToLowerInvariant();
            // Names are compared in lower case. A file that is neither "spritelook" nor one that
            // ForFile knows is skipped silently.
            if (name == "spritelook") ReadLooks(doc, looks);
            else if (loaded.ForFile(name) is { } table) ReadStyles(file, doc, table);
        }
        (styles, spriteLookSyltes) = (loaded, looks);
        return true;
    });

    /// <summary>The look of a model; one that isn't in the table is the model as it is.</summary>
    public static ModelStyle Get(Style style, string name)
    {
        if (styles.TryGet(style, name, out var found)) return found;
        var model = InfoModel.GetIfHas(name);
        if (model is null) EngineLog.Error($"<{style}><{name}> modelStyle no found");
        // Stored as common, so later lookups from either art style find it at once. This happens
        // for an unknown model too: its error is logged once, and callers get a style whose
        // infoModel is null.
        return styles.common[name] = new ModelStyle { infoModel = model };
    }

    /// <summary>The picture of a part or unit in a look; null when it has none.</summary>
    public static string? GetSpriteLook(string? spriteLookStyle, string name) =>
        string.IsNullOrEmpty(spriteLookStyle) ? null : spriteLookSyltes.GetValueOrDefault(spriteLookStyle)?.GetValueOrDefault(name);

    private static void ReadStyles(string file, XmlDocument doc, Dictionary<string, ModelStyle> table)
    {
        foreach (var element in doc.DocumentElement!.ChildNodes.OfType<XmlElement>())
        {
            var source = element.GetAttribute("source");
            var model = element.GetAttribute("model");
            // An entry with an unknown model is left out, so Get later treats its source name as a
            // model name.
            if (InfoModel.Get(model) is not { } info)
            {
                EngineLog.Error($"ModelStyle <{file}><{source}><{model}> get infoModel fail");
                continue;
            }
            // Add throws when a source occurs twice for the same table, unlike the sprite looks,
            // where the later entry wins.
            table.Add(source, new ModelStyle
            {
                infoModel = info,
                scale = KestXmlUtils.ReadAttrFloat(element, "scale", 1),
                skin = element.GetAttribute("skin"),
                color = KestXmlUtils.ReadAttrColor(element, "color", default),
            });
        }
    }

    private static void ReadLooks(XmlDocument doc, Dictionary<string, Dictionary<string, string>> looks)
    {
        foreach (var look in doc.SelectNodes("/SpriteLookStyleList/SpriteLookStyle")!.OfType<XmlElement>())
        {
            var name = look.GetAttribute("name");
            // Elements with the same look name are merged: if the first sets A and B and the
            // second sets B and C, the look has all three, with B from the second.
            if (!looks.TryGetValue(name, out var sprites)) looks[name] = sprites = [];
            foreach (var item in look.ChildNodes.OfType<XmlElement>().Where(child => child.Name == "Item"))
                sprites[item.GetAttribute("name")] = item.GetAttribute("spriteLook");
        }
    }
}
