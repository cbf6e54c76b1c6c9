using KestUI;

namespace Game;

/// <summary>A frame of pages whose tabs are the game's own toggles; only the player's clicks on them turn pages.</summary>
public class KestMultiPageFrame2 : MultiPageFrame
{
    [Authored] public KestToggleGroup toggleGroup = null!;

    /// <summary>One for each page, in their order.</summary>
    [Authored] public KestToggle[] toggle = [];

    /// <summary>Gets the old page and the new one.</summary>
    public Action<int, int>? onPageChangeByToggle;

    private protected override Component? tabRow => toggleGroup;

    protected override void OnCreate()
    {
        foreach (var tab in toggle)
        {
            tab.onValueChanged += OnToggleValueChange;
            toggleGroup.ManualRegister(tab, true);
        }
    }

    protected override void OnStart()
    {
        _start = true;
        if (!autoInitPageWhenEnabled) return;
        toggleGroup.InitWithSpecialOn(toggle[currentSelect]);
        ShowCurrentOnly();
    }

    protected override void OnEnable()
    {
        if (_start && autoInitPageWhenEnabled) InitPage();
    }

    public virtual void OnToggleValueChange(KestToggle changed, bool value, int triggerType)
    {
        if (triggerType != KestToggle.TriggerType.UIClick || !_start) return;
        for (var i = 0; i < toggle.Length; i++)
        {
            if (!toggle[i].isOn || i == currentSelect) continue;
            OnPageChangeByToggle(currentSelect, i);
            return;
        }
    }

    public override void OnPageChangeByToggle(int current, int dest)
    {
        base.OnPageChangeByToggle(current, dest);
        if (_start) onPageChangeByToggle?.Invoke(current, dest);
    }

    private protected override void SetTab(int index, bool isOn) => toggle[index].SetValue(isOn, valueChangeCallback: false);
}
