/*
 * Yields ten fixed places in rows of one, two, three and four, without reading offsetX or count as
 * the line formations do.
 */
namespace Game;

/// <summary>A wedge with its tip ahead.</summary>
public class MEWaves_Pyramid : WaveFormation
{
    private static readonly Place[] places =
    [
        new(0, 0, 0, 1f),
        new(1, 200, 0, 0.03f), new(1, -200, 0, 1f),
        new(2, 250, 0, 0.03f), new(2, 0, 0, 0.03f), new(2, -250, 0, 1f),
        new(3, 300, 0, 0.03f), new(3, 100, 0, 0.03f), new(3, -100, 0, 0.03f), new(3, -300, 0, 0f),
    ];

    protected override IEnumerable<Place> Places() => places;
}
