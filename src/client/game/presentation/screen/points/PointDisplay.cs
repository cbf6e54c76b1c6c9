namespace Game;

/// <summary>Base of what shows the player's points; it looks each frame, as soon as the battle has begun.</summary>
public abstract class PointDisplay : Component
{
    protected override void OnStep()
    {
        if (QX2BattleMain.instance.Living()?.player0Building is { } building) Show(building);
    }

    protected abstract void Show(QX2PlayerBuilding building);
}
