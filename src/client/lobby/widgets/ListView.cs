/*
 * Makes item objects below viewContent, records them in items and sets the content's height by
 * calculation. Adopt takes in each new object, and a resize follows at once. CreateItem and
 * CreateItemWithPool go through ResizeContent, which also scrolls to the top; the labelled buttons
 * call ResizeColumn directly, so they need a VerticalLayout on the content. Heights come from the
 * children of viewContent, not from items, so removal has to take objects out of both before it
 * measures.
 */
namespace Game;

/// <summary>A column or grid that makes an object for each of its items, and keeps its content as high as they are.</summary>
public sealed class ListView : Component
{
    private const string textButton = "GUI/Prefab/ItemTextButton";
    private static readonly Color textButtonColor = new(0.6627451f, 0.8666667f, 0.99215686f);

    [Authored] public SceneObject itemButtonType = null!;

    /// <summary>In the order in which they were made.</summary>
    public List<ListViewItem> items { get; } = [];

    /// <summary>What holds the items: the content of its scroll view, or else its own object.</summary>
    public SceneObject viewContent => sceneObject.Get<ScrollView>()?.content.Living()?.sceneObject.Living() ?? sceneObject;

    public bool gridLayout => viewContent.Get<GridLayout>() != null;

    public SceneObject CreateItem() => Append(SceneObject.Instantiate(itemButtonType, viewContent));

    public SceneObject CreateItemWithPool() => KestGameObjectPool.Get(itemButtonType) is { } used ? Append(used) : CreateItem();

    /// <summary>Adds an item with a text to a column, and leaves the list where it is scrolled to.</summary>
    public ListViewItem CreateItemButton(string itemName) => AppendLabelled(itemButtonType, ".", itemName);

    public ListViewItem CreateTextButton(string itemName)
    {
        var item = AppendLabelled(KestResourceLoad.LoadAsset<SceneObject>(textButton)!, "_", itemName);
        LabelOf(item)!.color = textButtonColor;
        return item;
    }

    /// <summary>
    /// Destroys at once, because ResizeContent counts the children right afterwards and must not
    /// find this one.
    /// </summary>
    public void Remove(ListViewItem item)
    {
        DestroyNow(item.sceneObject);
        items.RemoveAll(other => ReferenceEquals(other, item));
        ResizeContent(null);
    }

    public void Clear() => Empty(Destroy);
    public void ClearWithPool() => Empty(KestGameObjectPool.Free);

    /// <summary>
    /// Reaches every item with that name; those without a StdButton are passed over.
    /// </summary>
    public void SetItemInteractable(string name, bool interactable) => SetInteractable(item => item.name == name, interactable);

    public void SetItemInteractableByTypeRemark(string typeRemark, bool interactable) =>
        SetInteractable(item => item.typeRemark == typeRemark, interactable);

    /// <summary>Fits the content to its children, each as high as the given one or else the first, and scrolls to the top.</summary>
    public void ResizeContent(SceneObject? button)
    {
        if (viewContent.Get<GridLayout>() is { } grid) ResizeGrid(grid);
        else ResizeColumn(button);
        if (sceneObject.Get<ScrollView>() is { } scroll) scroll.normalizedPosition = Vector2.one;
    }

    private SceneObject Append(SceneObject button)
    {
        Adopt(button, itemButtonType.name);
        ResizeContent(button);
        return button;
    }

    private ListViewItem AppendLabelled(SceneObject template, string joint, string itemName)
    {
        // With a template named Row, the joint "." and the text Save, the object is called
        // Row.Save.
        var item = Adopt(SceneObject.Instantiate(template, viewContent), template.name + joint + itemName);
        if (LabelOf(item) is { } label) label.text = itemName;
        ResizeColumn(item.sceneObject);
        return item;
    }

    private static Text? LabelOf(ListViewItem item) => item.sceneObject.Find("Text")?.Get<Text>();

    /// <summary>
    /// A pooled object may bring its ListViewItem along, so one is added only where none exists.
    /// </summary>
    private ListViewItem Adopt(SceneObject button, string buttonName)
    {
        button.SetParent(viewContent, keepWorld: false);
        button.localScale = Vector3.one;
        button.name = buttonName;
        var item = button.GetOrAdd<ListViewItem>();
        item.listView = this;
        items.Add(item);
        return item;
    }

    /// <summary>
    /// After the removal it detaches whatever children remain, listed in items or not, so that the
    /// resize counts none.
    /// </summary>
    private void Empty(Action<SceneObject> remove)
    {
        foreach (var item in items) remove(item.sceneObject);
        items.Clear();
        while (viewContent.children is [.., var last]) last.SetParent(null);
        ResizeContent(null);
    }

    private void SetInteractable(Predicate<ListViewItem> isMeant, bool interactable)
    {
        foreach (var item in items)
            if (isMeant(item) && item.sceneObject.Get<StdButton>() is { } button) button.interactable = interactable;
    }

    /// <summary>
    /// One measured height stands for all rows; without a button the first child supplies it.
    /// </summary>
    private void ResizeColumn(SceneObject? button)
    {
        var column = viewContent.Get<VerticalLayout>()!;
        if (button == null && viewContent.children is [var first, ..]) button = first;
        SetHeight(viewContent.children.Count, button == null ? 0 : HeightOf(button), column.spacing, column);
    }

    private static float HeightOf(SceneObject item) => item.Get<LayoutElement>()?.minHeight ?? item.uiRect!.height;

    private void ResizeGrid(GridLayout grid)
    {
        // At least one column, even if the content is narrower than a cell, since the next step
        // divides by it.
        var columns = Math.Max(1, (int)(viewContent.uiRect!.width / grid.cellSize.x));
        // Rounds up to whole rows: 7 children in 3 columns give (7 + 2) / 3 = 3.
        SetHeight((viewContent.children.Count + columns - 1) / columns, grid.cellSize.y, grid.spacing.y, grid);
    }

    /// <summary>
    /// There is one gap fewer than rows: 3 rows of 40 with spacing 5 and top padding 10 make 45 * 3
    /// - 5 + 10 = 140.
    /// </summary>
    private void SetHeight(int rows, float rowHeight, float spacing, LayoutGroup layout) =>
        viewContent.uiRect!.height = (rowHeight + spacing) * rows - spacing + layout.padding.top;
}
