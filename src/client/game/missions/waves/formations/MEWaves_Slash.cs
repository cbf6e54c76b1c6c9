namespace Game;

/// <summary>Ships of one kind in a slanting line.</summary>
public class MEWaves_Slash : WaveFormation
{
    protected override IEnumerable<Place> Places() =>
        Enumerable.Range(0, count[0]).Select(k => new Place(0, offsetX + 20 * k, 20 * k, 0.03f));
}
