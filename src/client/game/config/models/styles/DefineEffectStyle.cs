using System.Xml;

namespace Game;

/// <summary>What effects look like, by art style and name, in one set for normal and one for high display quality.</summary>
public static class DefineEffectStyle
{
    private const string basicPrefix = "basic_";
    private const string highPrefix = "high_";

    private static (StyleTable<EffectStyle> normal, StyleTable<EffectStyle> high)? sets;
    private static StyleTable<EffectStyle> active = new();

    static DefineEffectStyle() => Engine.OnReset(() => (sets, active) = (null, new StyleTable<EffectStyle>()));

    public static bool useHighQuality { get; private set; } = true;

    /// <summary>Reads the styles at the first call with true; every call chooses the set that the display options ask for.</summary>
    public static bool Init(bool firstInit)
    {
        if (sets is null && !firstInit) return true;
        var (normal, high) = sets ??= Load();
        useHighQuality = SystemOptionHelper.displayEffectLevel == DisplayEffectLevel.High;
        active = useHighQuality ? high : normal;
        return true;
    }

    public static EffectStyle? Get(Style style, string name)
    {
        if (active.TryGet(style, name, out var found)) return found;
        EngineLog.Error($"<{style}><{name}> style no found");
        return null;
    }

    /// <summary>The name of a numbered look of an effect, if the art style has it.</summary>
    public static string HasProtoLook(Style style, string name, int look) => HasLook(style, "", name, look);

    /// <summary>Looks up a look that flyers show instead; the name leaves out that it is theirs.</summary>
    public static string HasProtoLookFlyer(Style style, string name, int look) => HasLook(style, "Flyer_", name, look);

    private static string HasLook(Style style, string prefix, string name, int look)
    {
        var full = $"{name}_LOOK{Numbers.Text(look)}";
        return active.Of(style).ContainsKey(prefix + full) ? full : "";
    }

    private static (StyleTable<EffectStyle> normal, StyleTable<EffectStyle> high) Load()
    {
        var docs = Tables.resources.LoadAllXmlDoc($"{Tables.define}/EffectStyle");
        var normal = new StyleTable<EffectStyle>();
        var high = new StyleTable<EffectStyle>();
        Fill(normal, docs, basicPrefix, (table, name, style) => table.Add(name, style));
        Fill(high, docs, basicPrefix, (table, name, style) => table.Add(name, style));
        // The finer looks take the place of the basic ones.
        Fill(high, docs, highPrefix, (table, name, style) => table[name] = style);
        return (normal, high);
    }

    private static void Fill(
        StyleTable<EffectStyle> set, Dictionary<string, XmlDocument> docs, string prefix,
        Action<Dictionary<string, EffectStyle>, string, EffectStyle> add)
    {
        foreach (var (file, doc) in docs)
        {
            var name = file.ToLowerInvariant();
            if (!name.StartsWith(prefix, StringComparison.Ordinal) || set.ForFile(name[prefix.Length..]) is not { } table) continue;
            foreach (var element in doc.DocumentElement!.ChildNodes.OfType<XmlElement>())
                if (Read(file, element) is { } style) add(table, element.Name, style);
        }
    }

    private static EffectStyle? Read(string file, XmlElement element)
    {
        var path = element.GetAttribute("value");
        if (path is "" or Const.NONE_EFFECT) return new EffectStyle();
        if (InfoModel.LoadModelType(path) is { } template)
        {
            return new EffectStyle
            {
                protoType = template,
                scale = KestXmlUtils.ReadAttrFloat(element, "scale", 0),
                color = KestXmlUtils.ReadAttrColor(element, "color", default),
                mode = KestXmlUtils.ReadAttrEnum(element, "mode", EffectPlayMode.OneOff),
                modelScaleIgnore = KestXmlUtils.ReadAttrBool(element, "modelScaleIgnore", false),
                sortOrder = KestXmlUtils.ReadAttrInt(element, "sortOrder", 20),
            };
        }
        EngineLog.Error($"Style <{file}><{element.Name}><{path}> create fail");
        return null;
    }
}
