namespace Game;

/// <summary>Glows while the player has the blueprints to unlock something.</summary>
public class QXResearchToDo : GlowingToDo
{
    /// <summary>Only things of one type count, and of ships only one class.</summary>
    [Authored] public bool useType;
    [Authored] public GenericType type;
    [Authored] public DefenceType unitType;

    protected override bool isLit => useType ? QXWorldData.units.HasReady(type, unitType) : QXWorldData.units.HasReady();
}
