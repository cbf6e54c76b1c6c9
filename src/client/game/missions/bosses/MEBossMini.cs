namespace Game;

/// <summary>Bosses that come without any bearing on turrets or victory.</summary>
public class MEBossMini : BossEvent
{
    private static readonly (float x, float y)[][] widePlaces =
        [[], [(0, 0)], [(-200, 0), (200, 0)], [(-300, 0), (0, -350), (300, 0)], [(-150, 0), (150, 0), (-350, -350), (350, -350)]];

    protected override (float x, float y)[][] places => widePlaces;
}
