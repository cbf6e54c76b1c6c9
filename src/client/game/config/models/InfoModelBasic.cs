using System.Xml.Serialization;

namespace Game;

/// <summary>The template of a model.</summary>
[XmlType("ModelBasic")]
public class InfoModelBasic
{
    private SceneObject? loaded;

    [XmlAttribute] public string prefab = "";

    /// <summary>The model that it belongs to, for errors.</summary>
    internal string modelName = "";

    /// <summary>Loaded when it is first asked for.</summary>
    public SceneObject? prefabType
    {
        get
        {
            if (loaded != null) return loaded;
            loaded = prefab == "" ? null : InfoModel.LoadModelType(prefab);
            if (loaded == null)
                EngineLog.Error($"InfoModel.InfoModelBasic: model's prefab no found: {prefab} (prefab of {Tables.info}/Model/{modelName})");
            return loaded;
        }
    }
}
