/*
 * Adds to the base panel the look that isComputer selects: cell prefab, tip, ground colour and
 * type label. The base is filled first, for a MainUser too, but the rest applies only to other
 * player types.
 */
namespace Game;

/// <summary>Shows an enemy's cruise fleet, and whether the computer or a player leads it.</summary>
public sealed class QXCruiseFleetOppInfoPanel : QXCruiseFleetInfoPanel
{
    private const float groundAlpha = 0.3f;

    [Authored] public SceneObject prefabUnitComputerGridButton = null!;
    [Authored] public Text? textPVPTip;
    [Authored] public Image? imageBG;
    [Authored] public Text? textFleetType;

    protected override SceneObject wantedCell => isComputer ? prefabUnitComputerGridButton : prefabUnitGridButton;

    public override void Init(int fleetId, PlayerData player)
    {
        base.Init(fleetId, player);
        if (player.playerType == PlayerType.MainUser) return;
        textPVPTip.Living()?.sceneObject.SetActive(!isComputer);
        textPVPTip.Living()?.text = KestLocalization.GetUI("Cruise", "PVPTip");
        imageBG.Living()?.color = isComputer ? new Color(0.3f, 0.6f, 1, groundAlpha) : new Color(1, 0.3f, 0, groundAlpha);
        // This check comes last because it leaves the method: a panel without the label still gets
        // its tip and ground colour.
        if (textFleetType == null) return;
        textFleetType.text = KestLocalization.Get("PlayerType", isComputer ? "Computer" : "Player");
        textFleetType.color = KestColor.HexStrToColor(isComputer ? "4C99FFFF" : "FF6600FF");
    }
}
