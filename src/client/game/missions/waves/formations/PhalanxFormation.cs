/*
 * Yields each row's places and then a pause, the last row included; subclasses choose the row
 * count and centring. Two rows give row 0, 1.5, row 1, 0.7.
 */
namespace Game;

/// <summary>Rows across the lane, one kind of ship each.</summary>
public abstract class PhalanxFormation(int rows, bool centred = true) : WaveFormation
{
    private const float unitWait = 0.3f;
    private const float firstRowWait = 1.5f;
    private const float rowWait = 0.7f;

    protected override IEnumerable<Place> Places()
    {
        for (var row = 0; row < rows; row++)
        {
            foreach (var place in Row(row, unitWait, centred)) yield return place;
            yield return Place.Pause(row == 0 ? firstRowWait : rowWait);
        }
    }
}
