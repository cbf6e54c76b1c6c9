/*
 * Plays the click sound, then fills a popup beside the button from the ship's root part; without a
 * popup or panel only the sound remains.
 */
namespace Game;

/// <summary>Shows the ship's hull as a part.</summary>
public class QXUnitEditorUnitMainFrameInfoButton : UnitEditorButton
{
    protected override void Act(CustomUnit ship)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        InfoPopup.OpenBeside(this, InfoPopup.part)?.GetInChildren<PartInfoPanel>()
            ?.Show(ship.rootPart!.dataPart, null, null, PartInfoShowFlag.MainframeInfo, "");
    }
}
