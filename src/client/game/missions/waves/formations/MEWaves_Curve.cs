namespace Game;

/// <summary>Five ships of one kind in a snaking line.</summary>
public class MEWaves_Curve : WaveFormation
{
    private static readonly int[] bends = [0, 30, 0, -30, 0];

    protected override IEnumerable<Place> Places() => bends.Select((bend, k) => new Place(0, offsetX + bend, 20 * k, 0.1f));
}
