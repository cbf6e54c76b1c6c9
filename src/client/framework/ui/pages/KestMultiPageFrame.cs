/*
 * Connects plain toggles with the page turning of MultiPageFrame. OnCreate subscribes to the
 * toggles, and InitPage sets _init, without which neither toggles nor ChangePage turn a page.
 * OnDisable clears _init, so the frame has to be set up anew after it is enabled.
 */
namespace Game;

/// <summary>A frame of pages whose tabs are plain toggles.</summary>
public class KestMultiPageFrame : MultiPageFrame
{
    [Authored] public ToggleGroup? toggleGroup;

    /// <summary>One for each page, in their order.</summary>
    [Authored] public Toggle[] toggle = [];

    private bool _init;

    private protected override bool isReady => _start && _init;
    private protected override Component? tabRow => toggleGroup;

    protected override void OnCreate()
    {
        foreach (var tab in toggle)
        {
            tab.changed.Add(OnToggleValueChange);
            if (toggleGroup != null) toggleGroup.Add(tab);
        }
    }

    protected override void OnStart()
    {
        _start = true;
        if (autoInitPageWhenEnabled) InitPage();
    }

    protected override void OnDisable() => _init = false;

    protected override void OnEnable()
    {
        // On the first enabling _start is still false, and OnStart sets up the page instead.
        if (_start && autoInitPageWhenEnabled && !_init) InitPage();
    }

    public override void InitPage(int index)
    {
        base.InitPage(index);
        _init = true;
    }

    public virtual void OnToggleValueChange(bool isOn)
    {
        // While one toggle takes over from another, none or two may be on for a moment; only a
        // state with exactly one on counts.
        if (!isOn || !isReady || !sceneObject.activeInHierarchy || toggle.Count(tab => tab.isOn) != 1) return;
        var index = Array.FindIndex(toggle, tab => tab.isOn);
        if (index != currentSelect) OnPageChangeByToggle(currentSelect, index);
    }

    private protected override void SetTab(int index, bool isOn) => toggle[index].SetSilently(isOn);
}
