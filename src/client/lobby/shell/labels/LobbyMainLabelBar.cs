namespace Game;

/// <summary>The row of large buttons at the foot of the lobby, one for each section.</summary>
public sealed class LobbyMainLabelBar : Component
{
    private const float riseTime = 0.2f;
    private const float dropTime = 0.1f;

    // By the selected button and then by each button: the selected one rises last and drops first.
    private static readonly float[][] show_delay =
    [
        [0.6f, 0.45f, 0.3f, 0.15f, 0],
        [0.4f, 0.6f, 0.4f, 0.2f, 0],
        [0, 0.25f, 0.5f, 0.25f, 0],
        [0, 0.2f, 0.4f, 0.6f, 0.4f],
        [0, 0.15f, 0.3f, 0.45f, 0.6f],
    ];

    private static readonly float[][] hide_delay =
    [
        [0, 0.15f, 0.2f, 0.25f, 0.3f],
        [0.15f, 0, 0.15f, 0.225f, 0.3f],
        [0.3f, 0.15f, 0, 0.15f, 0.3f],
        [0.3f, 0.225f, 0.15f, 0, 0.15f],
        [0.3f, 0.25f, 0.2f, 0.15f, 0],
    ];

    /// <summary>The colours that scripts gave to the sparks of buttons, by the button's place.</summary>
    private static readonly Dictionary<int, StartColor> sparkColors = [];

    private List<LobbyMainLabelButton> _buttons = [];
    private bool shown;

    static LobbyMainLabelBar() => Engine.OnReset(() =>
    {
        instance = null;
        sparkColors.Clear();
    });

    public static LobbyMainLabelBar? instance { get; set; }

    /// <summary>Colours the sparks of a button between two colours, unless the third is clear.</summary>
    public static void SetButtonColor(int index, Color colorSide1, Color colorSide2, Color fireGround)
    {
        if (fireGround.a > 0) sparkColors[index] = new StartColor(colorSide1, colorSide2);
        else sparkColors.Remove(index);
        instance.Living()?.ApplyColors();
    }

    protected override void OnCreate()
    {
        instance = this;
        _buttons = sceneObject.GetAllInChildren<LobbyMainLabelButton>();
        ApplyColors();
    }

    private void ApplyColors()
    {
        for (var i = 0; i < _buttons.Count; i++)
            if (sparkColors.TryGetValue(i, out var color))
                _buttons[i].psEffect.sceneObject.GetAllInChildren<ParticleSystem>().ForEach(sparks => sparks.startColor = color);
    }

    public void SetButtonNameText(string[] pages)
    {
        foreach (var (button, page) in _buttons.Zip(pages)) button.textLabel.text = KestLocalization.GetUI("MainLabel", page);
    }

    /// <summary>Hides all buttons at once, and selects that of the current section.</summary>
    public void InitState()
    {
        foreach (var button in _buttons) button.InitState();
        shown = false;
    }

    /// <summary>Selects the button of the current section; it looks so from its next rise.</summary>
    public void PageChangeCheck()
    {
        var current = _buttons.Find(button => button.mainLabel == LobbyMainLabelInfo.curMainLabel);
        if (current == null || current.stateOn) return;
        current.stateOn = true;
        OnStateOff(current);
    }

    /// <summary>Switches all buttons off but one.</summary>
    public void OnStateOff(LobbyMainLabelButton clicked)
    {
        foreach (var button in _buttons)
            if (button != clicked) button.TurnOff();
    }

    public void Show(float totalTime, float delay)
    {
        if (shown) return;
        shown = true;
        for (var i = 0; i < _buttons.Count; i++) _buttons[i].Show(riseTime, delay + riseTime + DelayOf(i, show_delay));
    }

    public void Hide(float totalTime, float delay)
    {
        if (!shown) return;
        shown = false;
        for (var i = 0; i < _buttons.Count; i++) _buttons[i].Hide(dropTime, DelayOf(i, hide_delay));
    }

    private float DelayOf(int place, float[][] delays)
    {
        var selected = _buttons.FindIndex(button => button.stateOn);
        return selected < 0 ? 0 : delays[selected][place];
    }
}
