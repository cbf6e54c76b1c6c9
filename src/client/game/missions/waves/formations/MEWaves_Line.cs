namespace Game;

/// <summary>Ships of one kind behind each other.</summary>
public class MEWaves_Line : WaveFormation
{
    protected override IEnumerable<Place> Places() => Enumerable.Range(0, count[0]).Select(k => new Place(0, offsetX, 100 * k, 0.2f));
}
