using KestUI;

namespace Game;

/// <summary>Base of the rows of toggles that choose one value of an option; it stands beside their group.</summary>
public abstract class OptionToggleGroup<T> : Component where T : struct, Enum
{
    private bool _start;

    /// <summary>The last one also stands for any value that has no toggle.</summary>
    private protected abstract (KestToggle toggle, T value)[] choices { get; }

    private protected abstract T current { get; set; }

    protected override void OnCreate()
    {
        foreach (var (toggle, value) in choices)
            toggle.onValueChanged = (_, isOn, trigger) =>
            {
                if (isOn && trigger == KestToggle.TriggerType.UIClick) current = value;
            };
    }

    protected override void OnStart()
    {
        _start = true;
        OnEnable();
    }

    protected override void OnEnable()
    {
        if (!_start) return;
        var group = sceneObject.Get<KestToggleGroup>()!;
        group.InitDefaultInStart();
        group.SetOn(choices.FirstOrDefault(choice => choice.value.Equals(current), choices[^1]).toggle, callback: false);
    }
}
