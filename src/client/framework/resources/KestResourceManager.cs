using System.Xml;

namespace Game;

/// <summary>The way to all content: a folder path with "/" and a name in it, both without extension. What isn't there is null.</summary>
public abstract class KestResourceManager : Component
{
    static KestResourceManager() => Engine.OnReset(() => instance = null);

    /// <summary>The manager that was created last.</summary>
    public static KestResourceManager? instance { get; private set; }

    /// <summary>Reads out of a bundle that is open; null where there are no bundles.</summary>
    public IKestAssetBundleLoader? abLoader { get; protected set; }

    public static KestResourceManager Create_Resources(SceneObject? attachTo) => Create<KestResourceManager_Resources>(attachTo);
    public static KestResourceManager Create_Updatable(SceneObject? attachTo) => Create<KestResourceManager_Updatable>(attachTo);

    private static T Create<T>(SceneObject? attachTo) where T : KestResourceManager =>
        (attachTo.Living() ?? new SceneObject(nameof(KestResourceManager))).Add<T>();

    protected override void OnCreate() => instance = this;

    public abstract EngineObject? LoadAsset(string path, string file, Type type);

    /// <summary>The asset and its parts, such as the sprites of a sheet.</summary>
    public abstract EngineObject[] LoadSubAssets(string path, string file, Type type);

    /// <summary>The bytes of a script, as text or compiled.</summary>
    public abstract byte[]? LoadLua(string path, string file);

    public abstract string? LoadText(string path, string file, string postfix = "");
    public abstract object? LoadXmlData(string path, string file, Type type);
    public abstract XmlDocument? LoadXmlDoc(string path, string file);

    /// <summary>Hands over the name and the record of each text in a folder; the record is null when the text holds none.</summary>
    public abstract void LoadAllXmlData(string dirPath, Action<string, object?> action, Type type);

    /// <summary>The documents of a folder by their names; what is no XML is left out.</summary>
    public abstract Dictionary<string, XmlDocument> LoadAllXmlDoc(string dirPath);

    public abstract KestAssetBundleInfo? LoadAssetBundleManual(string assetBundleName);
    public abstract void UnloadAssetBundleManual(KestAssetBundleInfo info);

    public T? LoadAsset<T>(string path, string file) where T : EngineObject => (T?)LoadAsset(path, file, typeof(T));
    public T[] LoadSubAssets<T>(string path, string file) where T : EngineObject => [.. LoadSubAssets(path, file, typeof(T)).Cast<T>()];
    public T? LoadXmlData<T>(string path, string file) => (T?)LoadXmlData(path, file, typeof(T));

    public void LoadAllXmlData<T>(string dirPath, Action<string, T?> action) =>
        LoadAllXmlData(dirPath, (name, data) => action(name, (T?)data), typeof(T));

    public SceneObject? LoadAsset_SceneObject(string path, string file) => LoadAsset<SceneObject>(path, file);
    public Sprite? LoadAsset_Sprite(string path, string file) => LoadAsset<Sprite>(path, file);
    public AudioClip? LoadAsset_AudioClip(string path, string file) => LoadAsset<AudioClip>(path, file);
    public Sprite[] LoadSubAssets_Sprite(string path, string file) => LoadSubAssets<Sprite>(path, file);

    /// <summary>
    /// Hands over each asset of a class in a folder; those in folders below it can be left out where the folder lies in a bundle.
    /// </summary>
    public void LoadAll(string path, Action<EngineObject> action, bool exclusionSubdirAsset, Type type) =>
        LoadAll(path, action, exclusionSubdirAsset, type, "LoadAll");

    public void LoadAll<T>(string path, Action<T> action, bool exclusionSubdirAsset) where T : EngineObject =>
        LoadAll(path, asset => action((T)asset), exclusionSubdirAsset, typeof(T), "LoadAll<T>");

    public void LoadAll_AudioClip(string path, Action<AudioClip> action, bool exclusionSubdirAsset) =>
        LoadAll(path, asset => action((AudioClip)asset), exclusionSubdirAsset, typeof(AudioClip), nameof(LoadAll_AudioClip));

    public void LoadAll_Sprite(string path, Action<Sprite> action, bool exclusionSubdirAsset) =>
        LoadAll(path, asset => action((Sprite)asset), exclusionSubdirAsset, typeof(Sprite), nameof(LoadAll_Sprite));

    protected abstract void LoadAll(string path, Action<EngineObject> action, bool exclusionSubdirAsset, Type type, string form);

    public virtual SceneLoad? LoadSceneAsync(string sceneName, SceneMode mode) => Scenes.LoadAsync(sceneName, mode);
    public virtual void LoadScene(string sceneName, SceneMode mode) => Scenes.Load(sceneName, mode);

    public void ClearMemory() => Memory.Release();
}
