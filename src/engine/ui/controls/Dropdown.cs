namespace Orrery;

/// <summary>A control that opens a list, from which one entry is chosen.</summary>
public sealed class Dropdown : ClickedControl
{
    private readonly List<SceneObject> rows = [];
    private int chosen;

    [Authored] public List<string> entries { get; set; } = [];

    /// <summary>The index of the chosen entry.</summary>
    [Authored]
    public int value
    {
        get => chosen;
        set
        {
            if (Choose(value)) Report();
        }
    }

    /// <summary>Shows the chosen entry.</summary>
    [Authored] public Text? caption { get; set; }

    /// <summary>The list; it is off until the control is clicked, and the first toggle in it is the pattern of its rows.</summary>
    [Authored] public SceneObject? list { get; set; }

    public Listeners<int> changed { get; } = new();
    public bool isOpen => list != null && list.activeSelf;

    /// <summary>Chooses without calling the listeners.</summary>
    public void SetSilently(int value) => Choose(value);

    /// <summary>Shows the entries after they were changed.</summary>
    public void Refresh()
    {
        chosen = Math.Clamp(chosen, 0, Math.Max(0, entries.Count - 1));
        if (caption != null) caption.text = chosen < entries.Count ? entries[chosen] : "";
        if (isOpen) Open();
    }

    private protected override void Click()
    {
        if (isOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (list == null || list.GetInChildren<Toggle>(inactive: true) is not { } pattern) return;
        Empty();
        pattern.sceneObject.SetActive(false);
        for (var i = 0; i < entries.Count; i++) AddRow(pattern, i);
        BringToFront();
        list.SetActive(true);
    }

    public void Close()
    {
        if (list != null) list.SetActive(false);
        Empty();
    }

    protected override void OnCreate()
    {
        if (list != null) list.SetActive(false);
        Refresh();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    /// <summary>A press anywhere else closes the list.</summary>
    protected override void OnStep()
    {
        if (!isOpen || PointerEvents.touches is not [{ phase: TouchPhase.Began }]) return;
        if (!PointerEvents.IsOver(list!) && !PointerEvents.IsOver(sceneObject)) Close();
    }

    private bool Choose(int wanted)
    {
        wanted = Math.Clamp(wanted, 0, Math.Max(0, entries.Count - 1));
        if (chosen == wanted) return false;
        chosen = wanted;
        if (caption != null) caption.text = chosen < entries.Count ? entries[chosen] : "";
        return true;
    }

    private void Report()
    {
        changed.Call(chosen);
        Tell(chosen);
    }

    private void AddRow(Toggle pattern, int index)
    {
        var row = SceneObject.Instantiate(pattern, pattern.sceneObject.parent);
        row.SetSilently(index == chosen);
        if (row.sceneObject.GetInChildren<Text>(inactive: true) is { } label) label.text = entries[index];
        row.changed.Add(_ =>
        {
            // Also the entry that was chosen before: the player has said that he wants it.
            Choose(index);
            Close();
            Report();
        });
        row.sceneObject.SetActive(true);
        rows.Add(row.sceneObject);
    }

    private void BringToFront()
    {
        if (sceneObject.GetInParents<Canvas>() is not { } canvas) return;
        var own = list!.GetOrAdd<Canvas>();
        (own.sortingLayer, own.sortingOrder) = (canvas.sortingLayer, canvas.sortingOrder + 1);
    }

    private void Empty()
    {
        foreach (var row in rows) Destroy(row);
        rows.Clear();
    }
}
