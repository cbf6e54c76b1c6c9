/*
 * Keeps a menu's entries in two places that belong together: the objects under viewContent, and
 * their KestPopupMenuItem components in items. AddItem fills both and Clear empties both, while
 * SetInteractable looks only through items. Init has to set menu before AddButton is used.
 */
using Game;

namespace KestUI.PopupMenu;

/// <summary>The entries of a pop-up menu.</summary>
public class KestPopupMenuList : Component
{
    /// <summary>Holds the entries; without one the content of the list's scroll view does, or the list itself.</summary>
    [Authored] public SceneObject? viewContent;

    [Authored] public bool usePool;

    public KestPopupMenu? menu;

    public List<KestPopupMenuItem> items { get; } = [];

    protected override void OnCreate()
    {
        if (viewContent == null) viewContent = sceneObject.Get<ScrollView>() is { } list ? list.content!.sceneObject : sceneObject;
        // Whatever was placed under the content beforehand goes, so the menu starts without
        // entries.
        viewContent.DestroyChildren();
    }

    public void Init(KestPopupMenu menu) => this.menu = menu;

    public void Clear()
    {
        // Follows the same switch as AddItem, so usePool has to keep its value while entries
        // exist.
        ForEachWithViewContent(usePool ? KestGameObjectPool.Free : Destroy);
        items.Clear();
    }

    public SceneObject AddItem(SceneObject prefab, string name, string remark, object? data)
    {
        var entry = usePool ? KestGameObjectPool.Get(prefab)! : SceneObject.Instantiate(prefab, viewContent);
        entry.SetParent(viewContent, keepWorld: false);
        entry.localScale = Vector3.one;
        entry.name = prefab.name;
        // An object without the component is still displayed, and Clear still removes it as a
        // child, but it never enters items, so SetInteractable can't find it.
        if (entry.Get<KestPopupMenuItem>() is not { } item) return entry;
        item.itemName = name;
        item.remark = remark;
        item.data = data;
        item.list = this;
        items.Add(item);
        return entry;
    }

    public KestPopupMenuButton? AddButton(string name, string remark, object? data) =>
        AddItem(menu!.prefabDefaulButton!, name, remark, data).Get<KestPopupMenuButton>();

    public void Remove(KestPopupMenuItem item)
    {
        items.Remove(item);
        Destroy(item.sceneObject);
    }

    public void ForEachWithViewContent(Action<SceneObject> act)
    {
        // Walks a copy, because act may take the entry out of the children. Without a living
        // viewContent nothing happens.
        foreach (var entry in viewContent.Living()?.children.ToArray() ?? []) act(entry);
    }

    public void SetInteractable(string name, bool interactable)
    {
        // Entries that share the name all change; an unknown name changes none.
        foreach (var button in items.OfType<KestPopupMenuButton>().Where(item => item.itemName == name)) button.interactable = interactable;
    }
}
