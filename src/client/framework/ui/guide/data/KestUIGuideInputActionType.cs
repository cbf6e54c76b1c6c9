namespace Game;

/// <summary>What the guide asks the player to do.</summary>
public enum KestUIGuideInputActionType { None, Click, Press, Drag, DownUp, TouchAnywhere }
