namespace Game;

/// <summary>Shows a custom unit: it tells the widgets below it what to show.</summary>
public class AssembleUnitInfo_MainPanel : Component
{
    public void Show(AssembleUnit unit) => InfoWidget.Show(sceneObject, unit);
}
