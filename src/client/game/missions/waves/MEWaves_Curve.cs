namespace Game;

/// <summary>Five ships of one kind in a snaking line.</summary>
public class MEWaves_Curve : WaveFormation
{
    protected override IEnumerable<Place> Places() =>
        [new(0, offsetX, 0, 0.1f), new(0, offsetX + 30, 20, 0.1f), new(0, offsetX, 40, 0.1f), new(0, offsetX - 30, 60, 0.1f),
            new(0, offsetX, 80, 0.1f)];
}
