/*
 * Starts a gradient number in Count and lets OnStep advance it by unscaled time. Another unit
 * starts from 0, while the same unit starts at its target, so a refresh has nothing to count up.
 */
namespace Game;

/// <summary>A number of stat points, which counts up from 0 when another unit is shown.</summary>
public abstract class CountingRow : ValueRow
{
    private readonly KestGradientNumber _gn = new(0, speed: 5, maxChangeTime: 0.25f);
    /// <summary>
    /// At -1, a first value of 0 still differs and is written.
    /// </summary>
    private int shown = -1;

    protected AssembleUnit? curUnit;

    protected void Count(AssembleUnit unit, string label, int points)
    {
        TextOf("Name").text = label;
        _gn.Init(unit == curUnit ? points : 0);
        _gn.Set(points, speed: -1);
        curUnit = unit;
        Write();
    }

    protected override void OnStep()
    {
        _gn.Update(Time.unscaledStep);
        Write();
    }

    private void Write()
    {
        if (shown == (int)_gn.curValue) return;
        shown = (int)_gn.curValue;
        textValue.text = $"{shown}";
    }
}
