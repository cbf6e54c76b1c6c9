namespace Game;

/// <summary>A switch of a page, as scripts describe it.</summary>
public sealed class LobbyPageStsToogleButton(string name, Action<bool, bool>? onValueChanged, Func<ToDoTipsType>? onCheckToDo, bool value)
{
    public string name = name;
    public Action<bool, bool>? onValueChanged = onValueChanged;
    public Func<ToDoTipsType>? onCheckToDo = onCheckToDo;
    public bool value = value;
}
