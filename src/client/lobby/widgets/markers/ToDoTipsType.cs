namespace Game;

/// <summary>The sign by which a control tells that there is something to do behind it.</summary>
public enum ToDoTipsType { _NoInit, None, Normal, New, Shop, Warn, Message }
