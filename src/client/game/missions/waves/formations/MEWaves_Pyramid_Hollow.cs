namespace Game;

/// <summary>The outline of a wedge with its tip ahead.</summary>
public class MEWaves_Pyramid_Hollow : WaveFormation
{
    private static readonly Place[] places =
    [
        new(0, 0, 0, 0.7f),
        new(1, 200, 0, 0.03f), new(1, -200, 0, 0.07f),
        new(2, 250, 0, 0.03f), new(2, -250, 0, 0.7f),
        new(3, 300, 0, 0.03f), new(3, -300, 0, 0f),
    ];

    protected override IEnumerable<Place> Places() => places;
}
