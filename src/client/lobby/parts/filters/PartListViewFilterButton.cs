namespace Game;

/// <summary>Base of the buttons of the filter bar: a click chooses its value, or takes it back.</summary>
public abstract class PartListViewFilterButton : Component
{
    [Authored] public SceneObject highlight = null!;

    protected abstract bool isChosen { get; }

    protected abstract void Choose(bool isOn);

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    protected override void OnStep() => ShowHighlight();

    protected void ShowHighlight()
    {
        if (highlight.activeSelf != isChosen) highlight.SetActive(isChosen);
    }

    private void OnClick()
    {
        Choose(!isChosen);
        PartListViewSubFilterListPanel.onFilterChanged?.Invoke();
    }
}

/// <summary>A filter button that gets its value from the owner of the bar; the empty value hides it.</summary>
public abstract class PartListViewValueFilterButton<T>(T none) : PartListViewFilterButton
{
    [Authored] public Text? text;

    private readonly T none = none;

    protected T value { get; private set; } = none;

    /// <summary>The choice that all bars share.</summary>
    protected abstract T chosen { get; set; }

    protected override bool isChosen => EqualityComparer<T>.Default.Equals(value, chosen);

    protected override void Choose(bool isOn) => chosen = isOn ? value : none;

    protected abstract void ShowLabel();

    public void Init(T value)
    {
        this.value = value;
        sceneObject.SetActive(!EqualityComparer<T>.Default.Equals(value, none));
        if (!sceneObject.activeSelf) return;
        ShowLabel();
        ShowHighlight();
    }
}
