using System.Xml.Serialization;

namespace Game;

/// <summary>The template of a model.</summary>
[XmlType("ModelBasic")]
public class InfoModelBasic
{
    private SceneObject? loaded;

    [XmlAttribute] public string prefab = "";

    /// <summary>Loaded when it is first asked for.</summary>
    public SceneObject? prefabType
    {
        get
        {
            if (loaded != null) return loaded;
            loaded = InfoModel.LoadModelType(prefab);
            if (loaded == null) EngineLog.Error($"InfoModel.InfoModelBasic: model's prefab no found: {prefab}");
            return loaded;
        }
    }
}
