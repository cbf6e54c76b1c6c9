/*
 * Checks the quality of a part and the stock of material, then opens the recast dialog. Most parts
 * go straight there; one with enough stars and a fitting quality first brings up a yes or no
 * question, whose answer becomes the isUp flag of the recast.
 */
namespace Game;

/// <summary>Opens the dialog in which an immortal part gets new affixes.</summary>
public class PartInfoOperButtonInfoAffixRecast() : PartOperation("AffixRecast")
{
    private const int materialCount = 10;

    /// <summary>With so many stars a recast may also raise the quality.</summary>
    private const int raisingStar = 20;

    protected override string? lockName => null;

    /// <summary>
    /// Quality is tested before the balance, so a part of too low a grade is refused for that
    /// reason even if material is lacking as well.
    /// </summary>
    protected override bool Check(PartInfoOperButton button, Part part)
    {
        if (part.quality < PartQuality.Immortal10) return Refuse(button, "PartQualityNotEqual");
        return AmountChange.Create(AmountClazz.PlayerItem, PlayerItemName.ImmortalityMaterial, materialCount)
            .CheckBalance(out button.errorMsg);
    }

    protected override void Run(PartInfoOperButton button, Part part)
    {
        var data = part.dataPart!;
        // Both conditions must hold for the question: an Immortal10 part with 20 stars is asked,
        // one with 19 goes on with isUp false.
        if (data is not { quality: PartQuality.Immortal10 or PartQuality.ImmortalSet11, star: raisingStar })
        {
            Open(data, isUp: false);
            return;
        }
        // Both answers lead to the recast; No only declines the raise.
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()?.ShowMsgWithText(KestLocalization.GetUI("Forge", "RecastChoiceTip"))
            .SetExitAudio(ModalDialogExitCode.Yes, nameof(QXAudio.None))
            .SetExitCallback(ModalDialogExitCode.Yes, _ => Open(data, isUp: true))
            .SetExitCallback(ModalDialogExitCode.No, _ => Open(data, isUp: false));
    }

    private static void Open(DataPart part, bool isUp)
    {
        // Closes the current window before the recast dialog opens, so the two don't stack.
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Close);
        KestLuaClient.Call("MessageBoxImmortalityRecast.ShowWindow", new PartRecast(part, isUp));
    }
}
