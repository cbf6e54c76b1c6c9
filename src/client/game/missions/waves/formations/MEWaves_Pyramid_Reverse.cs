/*
 * Yields a fixed table of ten places in its written order, so the row of four comes first and the
 * single tip last.
 */
namespace Game;

/// <summary>A wedge with its tip behind.</summary>
public class MEWaves_Pyramid_Reverse : WaveFormation
{
    private static readonly Place[] places =
    [
        new(0, 300, 0, 0.03f), new(0, 100, 0, 0.03f), new(0, -100, 0, 0.03f), new(0, -300, 0, 1f),
        new(1, 250, 0, 0.03f), new(1, 0, 0, 0.03f), new(1, -250, 0, 1f),
        new(2, 200, 0, 0.03f), new(2, -200, 0, 1f),
        new(3, 0, 0, 0f),
    ];

    protected override IEnumerable<Place> Places() => places;
}
