namespace Game;

/// <summary>Base of the displays that draw a speed as a row of strokes.</summary>
public abstract class RecoverText : PointDisplay
{
    protected const float strokes = 36;

    private Text text = null!;
    private int shown = -1;

    protected override void OnCreate() => text = sceneObject.Get<Text>()!;

    protected override void Show(QX2PlayerBuilding building)
    {
        var count = Math.Max(0, Numbers.Truncate(StrokesFor(building)));
        if (count == shown) return;
        shown = count;
        text.text = new string('|', count);
    }

    protected abstract float StrokesFor(QX2PlayerBuilding building);
}
