using Game;

namespace KestUI;

/// <summary>A switch that stands alone; it can begin in a state that was stored.</summary>
public sealed class KestSingleToggle : ToggleButton<KestSingleToggle>
{
    /// <inheritdoc cref="KestToggle.TriggerType"/>
    public static class TriggerType
    {
        public const int UIClick = KestToggle.TriggerType.UIClick;
        public const int SetState = KestToggle.TriggerType.SetState;
        public const int Enable = KestToggle.TriggerType.Enable;
        public const int Initialize = KestToggle.TriggerType.Initialize;
    }

    [Authored] public string perfName = "";

    /// <summary>The toggle only reads it; whoever listens to the toggle may write it.</summary>
    public KestPerfBool? perf;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (perfName != "")
        {
            perf = KestPerfBool.Create($"KestSingleToggle_{perfName}", defaultState);
            defaultState = perf.value;
        }
        SetState(defaultState, valueChangeCallback: false, TriggerType.Initialize);
    }

    protected override void OnEnable() => Report(TriggerType.Enable);
    protected override void OnStart() => Report(TriggerType.Initialize);

    private protected override void Change(bool value, bool valueChangeCallback, int triggerType)
    {
        SetState(value, valueChangeCallback, triggerType);
        PlayOnClick(KestUISoundId.Click, triggerType);
    }

    private protected override void Block() => button.interactable = false;
}
