/*
 * Keeps the models of three folders in one table keyed by folder and name. Init builds a new table
 * and swaps it in at the end; Get and GetIfHas read it and differ only in whether a miss is
 * logged. LoadModelType doesn't use the table: it fetches a template straight from the resources,
 * for InfoModelBasic and the effect styles.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>What a model is made of and what it can play.</summary>
[XmlType("Model")]
public class InfoModel
{
    private static readonly string[] folders = ["Bullet", "SimpleUnit", "MainFrame"];
    private static Dictionary<string, InfoModel> _dict = [];

    /// <summary>Folder and name, such as "SimpleUnit/Human_Fighter".</summary>
    [XmlIgnore] public string name = "";

    [XmlElement("ModelBasic")] public InfoModelBasic infoBasic = new();
    [XmlElement("AnimList")] public InfoAnimList infoAnimList = [];
    [XmlElement("SkinList")] public InfoSkinList infoSkinList = [];
    [XmlElement("EffectList")] public InfoEffectList infoEffectList = [];
    [XmlElement("UseCombinList")] public InfoUseCombinList infoUseCombinList = [];
    [XmlElement("Param")] public Param param = [];

    /// <summary>The names in the order of loading.</summary>
    public static List<string> types => [.. _dict.Keys];

    public static bool Init() => Tables.Load(nameof(InfoModel), () =>
    {
        var loaded = new Dictionary<string, InfoModel>();
        foreach (var folder in folders)
        {
            Tables.LoadFolder<InfoModel>($"Info/Model/{folder}", (name, model) =>
            {
                // The folder is part of the key, so equal names in "Bullet" and "MainFrame" don't
                // collide. The basic info gets the same name for its error text.
                model.name = model.infoBasic.modelName = $"{folder}/{name}";
                loaded.Add(model.name, model);
            });
        }
        _dict = loaded;
        return true;
    });

    public static InfoModel? Get(string name)
    {
        var model = GetIfHas(name);
        if (model is null) EngineLog.Error($"Get info fail: {name}");
        return model;
    }

    public static InfoModel? GetIfHas(string name) => _dict.GetValueOrDefault(name);

    /// <summary>The template of a path such as "SimpleUnit/Human_Fighter"; null when there is none.</summary>
    public static SceneObject? LoadModelType(string modelPath)
    {
        // Exactly two segments are accepted: "SimpleUnit/Human_Fighter" loads "Human_Fighter" from
        // "Model/SimpleUnit", while a path with no slash or with two is logged and gives null.
        if (modelPath.Split('/') is [var folder, var name]) return Tables.resources.LoadAsset<SceneObject>($"Model/{folder}", name);
        KestLog.Error($"model path is invalid:{modelPath}");
        return null;
    }
}
