/*
 * Init fills the icon from a pilot's data and prepares the popup text in the colour of his
 * quality. The handler set in OnCreate reads that text only when clicked, so an icon that is
 * initialized again explains its latest pilot.
 */
namespace Game;

/// <summary>One pilot of a unit; a click tells what he gives.</summary>
public class QX2GenericInfoDriverIcon : InfoWidget
{
    private const float hintDistance = 40;

    [Authored] public Image imageIcon = null!;
    [Authored] public Image iconQuality = null!;
    [Authored] public Text textName = null!;

    private string infoStr = "";

    protected override void OnCreate() => OnClick(() =>
    {
        PlayClick();
        // One half height above the middle is the top edge; the popup is then moved by
        // hintDistance along y.
        var top = KestPopupWindowHelper.GetPopupScreenPoint(sceneObject.uiRect!, new Vector2(0, 1), 0);
        KestPopupHyperFixWidthWindow.ShowMsg(infoStr, top + new Vector2(0, hintDistance));
    });

    public void Init(DataDriver dataDriver, int slotId)
    {
        var color = Common.driverQualityColors[dataDriver.quality];
        // Falls back to the Unknown picture when no icon is found.
        imageIcon.sprite = IconCacheManager.GetIcon("GUI/DriverIcon", dataDriver.info.icon) ?? IconCacheManager.CommonIcon("Unknown");
        textName.text = NameAndLevel(dataDriver);
        textName.color = iconQuality.color = color;
        infoStr = QXUtils.TextColor($"{KestLocalization.GetCore("Driver", dataDriver.name)}\n{dataDriver.desc}", color);
    }

    public static string NameAndLevel(DataDriver driver) =>
        $"{KestLocalization.GetCore("Driver", driver.name)} {KestLocalization.Get("Level")}{driver.level}";
}
