using Game;

namespace KestUI;

/// <summary>Toggles of which one at most is on; with a name it remembers the choice for the next time.</summary>
public sealed class KestToggleGroup : Component
{
    [Authored] public bool allowAllOff;
    [Authored] public string perfName = "";

    /// <summary>In the order in which they came.</summary>
    public readonly List<KestToggle> toggles = [];

    private KestPerfString? perf;
    private bool _init;

    protected override void OnStart() => InitDefaultInStart();

    protected override void OnEnable()
    {
        if (!_init) return;
        foreach (var toggle in toggles.ToArray()) toggle.OnNotifyEnable();
    }

    /// <summary>Switches on the stored choice, else the default one, else the first if one must be on.</summary>
    public void InitDefaultInStart()
    {
        if (_init || toggles.Count == 0) return;
        var chosen = toggles.Find(toggle => toggle.defaultState);
        if (perfName != "")
        {
            var stored = Bind();
            stored.Load(chosen == null ? "" : chosen.perfValue);
            var index = toggles.FindIndex(toggle => toggle.perfValue == stored.value);
            if (stored.value != "" && index >= 0) chosen = toggles[index];
        }
        Init(chosen == null && !allowAllOff ? toggles[0] : chosen);
    }

    public void InitWithSpecialOn(KestToggle? toggleOn)
    {
        if (_init)
        {
            SetOn(toggleOn, callback: false);
            return;
        }
        if (toggleOn == null) InitDefaultInStart();
        else if (perfName != "" && perf is null) Bind().value = toggleOn.perfValue;
        Init(toggleOn);
    }

    public void SetOn(KestToggle? toggleOn, bool callback) => toggleOn.Living()?.SetValue(true, callback);

    public void BeginManualRegister(bool clearToggles)
    {
        if (clearToggles) toggles.Clear();
    }

    public void ManualRegister(KestToggle toggle, bool register)
    {
        toggle.toggleGroup = register ? this : null;
        _Register(toggle, register);
    }

    public void EndManualRegister(KestToggle? toggle)
    {
        _init = false;
        InitWithSpecialOn(toggle);
    }

    public void _Register(KestToggle toggle, bool register)
    {
        if (!register) toggles.Remove(toggle);
        else if (!toggles.Contains(toggle)) toggles.Add(toggle);
    }

    /// <summary>Stores a choice and switches all others off.</summary>
    public void ToggleTurnOn(KestToggle? selected, bool valueChangeCallback, int triggerType)
    {
        perf?.Set(selected == null ? "" : selected.perfValue);
        foreach (var toggle in OthersThan(selected)) toggle.OnNotifyOff(valueChangeCallback, triggerType);
    }

    private KestPerfString Bind() => perf ??= new KestPerfString($"KestToggleGroup_{perfName}");

    private void Init(KestToggle? chosen)
    {
        foreach (var toggle in OthersThan(chosen)) toggle.OnNotifyInit(false);
        chosen.Living()?.OnNotifyInit(true);
        _init = true;
    }

    // A copy, since listeners may change the group.
    private List<KestToggle> OthersThan(KestToggle? chosen) => toggles.FindAll(toggle => toggle != null && toggle != chosen);
}
