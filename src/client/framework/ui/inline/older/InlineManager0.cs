/*
 * Keeps the icons of each text by set and text, and rebuilds a layer only when one of its texts
 * has changed. Texts ask Find while they parse their tags, then pass their icons to
 * UpdateTextInfo, which stores the rectangles and marks the set. OnStep later refills the marked
 * layers from the stored meshes, so several changes within a step cost one rebuild.
 */
namespace Game;

/// <summary>Gathers the icons of all older texts of a scene into one layer for each set.</summary>
public sealed class InlineManager0 : Component
{
    [Authored] public List<SpriteGraphic0> layers = [];

    private readonly Dictionary<(int id, string tag), SpriteInforGroup> groups = [];
    private readonly Dictionary<int, SpriteGraphic0> layersById = [];
    private readonly Dictionary<(int id, InlineText0 text), MeshInfo> meshes = [];
    private readonly HashSet<int> changedIds = [];

    static InlineManager0() => Engine.OnReset(() => instance = null);

    public static InlineManager0? instance { get; private set; }

    protected override void OnCreate() => instance = this;

    protected override void OnEnable()
    {
        foreach (var layer in layers)
        {
            // The first layer with an Id wins. A later one with the same Id is skipped, as are
            // layers already entered when the component is enabled again.
            if (layer.spriteAsset == null || !layersById.TryAdd(layer.spriteAsset.Id, layer)) continue;
            foreach (var group in layer.spriteAsset.ListSpriteGroup)
                if (group.ListSpriteInfor.Count > 0) groups.TryAdd((layer.spriteAsset.Id, group.Tag), group);
        }
    }

    internal SpriteInforGroup? Find(int id, string tag) => groups.GetValueOrDefault((id, tag));

    /// <summary>Shows those icons of a text that belong to a set, in place of its earlier ones; none takes them away.</summary>
    public void UpdateTextInfo(InlineText0 text, int id, List<MarkupText.SpriteTagInfo>? icons)
    {
        if (!layersById.TryGetValue(id, out var layer)) return;
        // Marked before the null check, so that taking icons away also rebuilds the layer.
        changedIds.Add(id);
        if (meshes.Remove((id, text), out var earlier)) earlier.Release();
        if (icons is null) return;
        var mesh = meshes[(id, text)] = MeshInfo.Get();
        // The list may mix icons of several sets, so only those of this set go in.
        foreach (var icon in icons)
            if (icon.Id == id) mesh.quads.Add((Across(icon.Pos, text.sceneObject, layer.sceneObject), icon.sprite));
    }

    protected override void OnStep()
    {
        foreach (var id in changedIds) layersById[id].quads.Clear();
        foreach (var ((id, _), mesh) in meshes)
            if (changedIds.Contains(id)) layersById[id].quads.AddRange(mesh.quads);
        changedIds.Clear();
    }

    private static Rect Across(Rect room, SceneObject from, SceneObject to)
    {
        var lower = to.ToLocal(from.ToWorld(new Vector3(room.xMin, room.yMin)));
        var upper = to.ToLocal(from.ToWorld(new Vector3(room.xMax, room.yMax)));
        return Rect.FromEdges(lower.x, lower.y, upper.x, upper.y);
    }
}
