namespace Game;

/// <summary>Stand-in: the events of the ship editor.</summary>
public static class QXUnitEditorUIEvent
{
    public static void UnitRecalc() { }
}
