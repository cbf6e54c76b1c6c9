/*
 * Loads the icon sets at start and answers lookups by set number and tag. Init creates a fresh
 * instance and fills it through Add, and needs the resource manager to exist by then. Unknown
 * numbers and tags are logged and give null.
 */
namespace Game;

/// <summary>Knows all icons that texts can show.</summary>
public sealed class InlineManager
{
    private const string folder = "GUI/CommonIcon";
    private static readonly string[] files = ["InlineIcon/Icon32", "InlineIcon/Icon32_1"];

    private readonly Dictionary<int, Dictionary<string, SpriteInforGroup>> idTagToSIG = [];
    private readonly Dictionary<int, SpriteAsset> idToAsset = [];

    static InlineManager() => Engine.OnReset(() => instance = null);

    public static InlineManager? instance { get; private set; }

    public static void Init()
    {
        instance = new InlineManager();
        KestLog.Debug2("InlineManager Initialize");
        foreach (var file in files)
            if (KestResourceManager.instance!.LoadAsset_SceneObject(folder, file)?.Get<SpriteAsset>() is { } asset) instance.Add(asset);
    }

    public SpriteAsset? GetSpriteAsset(int id)
    {
        if (!idToAsset.TryGetValue(id, out var asset)) EngineLog.Error($"InlineManager2: id not found: {id}");
        return asset;
    }

    public SpriteInforGroup? GetSpriteInforGroup(int id, string tag)
    {
        if (GetSpriteAsset(id) == null) return null;
        // Indexing cannot miss here: Add creates the tag table together with the asset's entry,
        // and the number was found just above.
        if (!idTagToSIG[id].TryGetValue(tag, out var group)) EngineLog.Error($"InlineManager2: tag not found: {tag}");
        return group;
    }

    private void Add(SpriteAsset asset)
    {
        if (idToAsset.TryAdd(asset.Id, asset)) idTagToSIG[asset.Id] = [];
        else EngineLog.Error($"InlineManager2: duplicated asset id , id={asset.Id}");
        // The first group of a tag stays; a later one with the same tag in that set is ignored
        // without a message.
        foreach (var group in asset.ListSpriteGroup) idTagToSIG[asset.Id].TryAdd(group.Tag, group);
    }
}
