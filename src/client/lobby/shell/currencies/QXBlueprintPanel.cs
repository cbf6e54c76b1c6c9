/*
 * Looks up a unit by the name of its source and lets the text follow that unit's blueprint count
 * each frame. If the lookup gives nothing, 0 is shown and OnStep leaves the text alone.
 */
namespace Game;

/// <summary>The blueprints of one unit in the currency bar.</summary>
public sealed class QXBlueprintPanel : Component
{
    [Authored] public Text textValue = null!;

    private DataGenericUnitEx? data;

    private CountingText counter => field ??= new CountingText(textValue, speed: 200);

    public void Show(QX2GenericSource source)
    {
        data = QXWorldData.units.Get(source.name);
        counter.Jump(data?.blueprint ?? 0);
    }

    protected override void OnStep()
    {
        if (GameClient.isLoginOK && data is not null) counter.Follow(data.blueprint);
    }

    public void OnClickInfo() => QXLobbyMain.pageManager.Show("Shop", "Chest");
}
