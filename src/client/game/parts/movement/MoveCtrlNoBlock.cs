namespace Game;

/// <summary>Turns to its destination, then drives there straight through everything.</summary>
public sealed class MoveCtrlNoBlock : MainFrame.MoveCtrl;
