namespace Game;

/// <summary>Base of the displays that write a number.</summary>
public abstract class PointText : PointDisplay
{
    private Text text = null!;

    protected override void OnCreate() => text = sceneObject.Get<Text>()!;

    protected override void Show(QX2PlayerBuilding building) => text.text = Numbers.Text(PointsOf(building));

    protected abstract int PointsOf(QX2PlayerBuilding building);
}
