namespace Game;

/// <summary>A list that pops up, and whose items may open further ones; a choice in any of them hides them all.</summary>
public class PopupMenu : Component, IPointerEnter, IPointerExit
{
    private const string templatePath = "GUI/Prefab/PopupMenu";

    public string menuName = "";
    public PopupMenu rootMenu = null!;

    /// <summary>The item that opens it; none for the first menu of a tree.</summary>
    public ListViewItem? creator;

    /// <summary>All menus of its tree.</summary>
    public List<PopupMenu> menus = [];

    private SceneObject m_UINode = null!;
    private bool m_Enter;

    public bool shown => sceneObject.activeSelf;

    /// <summary>Makes a hidden menu: beside the item that opens it, or else on the canvas.</summary>
    public static PopupMenu Create(string name, float width, SceneObject uiNode, PopupMenu? root, ListViewItem? creator)
    {
        var template = KestResourceLoad.LoadAsset<SceneObject>(templatePath)!;
        var menu = SceneObject.Instantiate(template, creator == null ? uiNode : creator.sceneObject).Get<PopupMenu>()!;
        menu.name = $"{template.name}_{name}";
        menu.menuName = name;
        menu.creator = creator;
        menu.m_UINode = uiNode;
        menu.rootMenu = root == null ? menu : root.rootMenu;
        menu.menus = menu.rootMenu.menus;
        menu.menus.Add(menu);
        menu.sceneObject.uiRect!.width = width;
        if (creator != null) menu.sceneObject.uiRect.anchoredPosition = Beside(creator);
        menu.sceneObject.SetActive(false);
        return menu;
    }

    private static Vector2 Beside(ListViewItem item)
    {
        var padding = item.listView.viewContent.Get<VerticalLayout>()!.padding.top;
        return new Vector2(item.listView.sceneObject.uiRect!.width, item.sceneObject.uiRect!.height + padding);
    }

    public void Show() => sceneObject.SetActive(true);

    /// <summary>Shows it at a point of the screen.</summary>
    public void Show(float x, float y)
    {
        Show();
        var rect = sceneObject.uiRect!;
        rect.anchorMin = rect.anchorMax = Vector2.zero;
        rect.anchoredPosition = OnCanvas(x, y);
    }

    private Vector2 OnCanvas(float x, float y)
    {
        if (m_UINode.Get<CanvasScaler>() is not { } scaler) return new Vector2(x, y);
        if (scaler.mode == CanvasScaler.Mode.ConstantPixelSize) return new Vector2(x, y) / scaler.scaleFactor;
        return new Vector2(x * scaler.referenceResolution.x / Screen.width, y * scaler.referenceResolution.y / Screen.height);
    }

    public void Hide(bool selfOnly)
    {
        if (selfOnly) HideSelf();
        else
            foreach (var menu in menus) menu.Living()?.HideSelf();
    }

    public void TryHideWhenMouseLeaveCreator()
    {
        if (!m_Enter) HideSelf();
    }

    public virtual void OnPointerEnter(PointerEvent e) => m_Enter = true;
    public virtual void OnPointerExit(PointerEvent e) => m_Enter = false;

    // What is hidden under the pointer never learns that it has left.
    protected override void OnDisable() => m_Enter = false;

    private void HideSelf()
    {
        sceneObject.SetActive(false);
        foreach (var item in sceneObject.Get<ListView>()!.viewContent.children)
            if (item.Get<StdButton>() is { } button) button.interactable = true;
    }
}
