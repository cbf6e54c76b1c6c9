namespace Orrery;

/// <summary>
/// Shows a long list in the scroll view beside it with just enough cells for the window: one that leaves at one end comes in at the other.
/// </summary>
public sealed class RecyclingList : Component
{
    private readonly List<RecyclingListItem> cells = [];
    private Action<RecyclingListItem>? fill;
    private ScrollView scroll = null!;

    /// <summary>The pattern of the cells; all are as high as it is, and share the width.</summary>
    [Authored] public SceneObject? item { get; set; }

    [Authored] public int columns { get; set; } = 1;
    [Authored] public float spacing { get; set; }

    public int count { get; private set; }

    /// <summary>How many cells have been made.</summary>
    public int cellCount => cells.Count;

    private UIRect content => scroll.content!;
    private float rowHeight => item!.uiRect!.sizeDelta.y + spacing;

    /// <summary>Shows a list from its start; the action writes the entry with a cell's index into that cell.</summary>
    public void Show(int count, Action<RecyclingListItem> fill)
    {
        this.fill = fill;
        scroll = sceneObject.Get<ScrollView>()!;
        content.anchoredPosition = new Vector2(content.anchoredPosition.x, 0);
        SetCount(count);
    }

    /// <summary>Changes the length, stays where it is as far as it can, and fills all cells anew.</summary>
    public void SetCount(int count)
    {
        this.count = Math.Max(0, count);
        if (fill is null) return;
        var rows = (this.count + columns - 1) / columns;
        content.height = MathF.Max(0, rows * rowHeight - spacing);
        MoveTo(content.anchoredPosition.y);
        Refresh();
    }

    /// <summary>Fills the cells in sight anew.</summary>
    public void Refresh() => Arrange(fillsAll: true);

    /// <summary>Brings an entry to the top of the window, or as near as the end of the list allows.</summary>
    public void ScrollTo(int index)
    {
        if (fill is null) return;
        MoveTo(index / columns * rowHeight);
        Arrange(fillsAll: false);
    }

    /// <summary>The cell that shows an entry; none while the entry is out of sight.</summary>
    public RecyclingListItem? Find(int index) =>
        index >= 0 && cells.Count > 0 && cells[index % cells.Count] is var cell && cell.index == index ? cell : null;

    protected override void OnCreate() => sceneObject.Get<ScrollView>()!.changed.Add(_ => Arrange(fillsAll: false));

    protected override void OnLateStep() => Arrange(fillsAll: false);

    private void MoveTo(float top)
    {
        var end = MathF.Max(0, content.height - content.parent!.height);
        scroll.velocity = Vector2.zero;
        content.anchoredPosition = new Vector2(content.anchoredPosition.x, Math.Clamp(top, 0, end));
    }

    private void Arrange(bool fillsAll)
    {
        if (fill is null) return;
        var inSight = ((int)MathF.Ceiling(content.parent!.height / rowHeight) + 1) * columns;
        while (cells.Count < Math.Min(count, inSight)) AddCell();
        var first = Math.Max(0, (int)(content.anchoredPosition.y / rowHeight)) * columns;
        for (var index = first; index < first + cells.Count; index++)
        {
            var cell = cells[index % cells.Count];
            var shown = index < count ? index : RecyclingListItem.unused;
            if (fillsAll || cell.index != shown) Put(cell, shown);
        }
    }

    private void AddCell()
    {
        var copy = SceneObject.Instantiate(item!, content.sceneObject);
        copy.SetActive(false);
        cells.Add(copy.GetOrAdd<RecyclingListItem>());
    }

    private void Put(RecyclingListItem cell, int index)
    {
        cell.index = index;
        cell.sceneObject.SetActive(index != RecyclingListItem.unused);
        if (index == RecyclingListItem.unused) return;
        var width = (content.width + spacing) / columns;
        var rect = cell.sceneObject.uiRect!;
        rect.Drive(0, index % columns * width, width - spacing);
        rect.Drive(1, index / columns * rowHeight, rowHeight - spacing);
        fill!(cell);
    }
}
