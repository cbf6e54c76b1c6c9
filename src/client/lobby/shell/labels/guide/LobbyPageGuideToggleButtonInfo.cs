namespace Game;

/// <summary>A tab that a page wants in the guide bar.</summary>
public sealed class LobbyPageGuideToggleButtonInfo(
    string name, Action<bool, bool>? onValueChanged, Func<ToDoTipsType>? onCheckToDo = null, bool value = false,
    Func<bool>? onInteractableChanged = null)
{
    /// <summary>Names its object, its icon in "GUI/UIIcon/PageGuideLabelIcon" and its text.</summary>
    public string name = name;

    /// <summary>Is told whether the tab is on, and whether a press made it so.</summary>
    public Action<bool, bool>? onValueChanged = onValueChanged;

    public Func<ToDoTipsType>? onCheckToDo = onCheckToDo;

    /// <summary>Whether the button is on when the bar shows it.</summary>
    public bool value = value;

    /// <summary>Asked at each press whether the tab may be chosen.</summary>
    public Func<bool>? onInteractableChanged = onInteractableChanged;

    /// <summary>Chooses the tab of a name, or else that of a place, or else the first.</summary>
    public static void SetValue(LobbyPageGuideToggleButtonInfo[]? infos, string? name, int defaultIndex)
    {
        if (infos is null or []) return;
        var chosen = Array.Find(infos, info => info.name == name) ?? infos.ElementAtOrDefault(defaultIndex) ?? infos[0];
        foreach (var info in infos) info.value = info == chosen;
    }
}
