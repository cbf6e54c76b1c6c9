/*
 * Joins up to three texts of a skill into one message and shows it in a popup. ShowAt remembers
 * its position and listens to the links; a tap on the details link flips a shared option and calls
 * ShowAt again, which builds the text anew at the same point. The option is not kept per skill, so
 * the next explanation opens in the state last chosen.
 */
namespace Game;

/// <summary>What a skill does, in a window whose links unfold its values and tell how it grows with the ship.</summary>
internal sealed class SkillExplanation(string info, string details, string gain)
{
    private const string gainLink = "2";

    private Vector2 point;

    internal static SkillExplanation Of(SkillInfo skill, bool showCate, bool showLevel)
    {
        // Details come back through the out parameter, apart from the main text, so that they can
        // be folded.
        var info = skill.ToInfoText(true, out var details, true, 1, true, true, showCate, showLevel ? 1 : 0);
        return new SkillExplanation(info, details, skill.infoSkill is null ? "" : skill.ToSAGainText().Trim());
    }

    public override string ToString()
    {
        // With nothing to unfold there are no links either.
        if (details == "" && gain == "") return info;
        string[] paragraphs = QXOption.skillAttrDetailShow.value
            ? [info, Link("AttrDetailShownClickHyperText"), details, gain == "" ? "" : Link("SAGainHyperClickHyperText")]
            : [info, Link("AttrDetailHiddeClickHyperText")];
        // Empty paragraphs are dropped to avoid double gaps: unfolded details without a gain give
        // info, link and details.
        return string.Join("\n\n", paragraphs.Where(text => text != ""));
    }

    private static string Link(string key) => KestLocalization.Get("SkillText", key);

    internal void ShowAt(Vector2 point)
    {
        this.point = point;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        KestPopupHyperFixWidthLongWindow.ShowMsg(ToString(), point);
        if (KestPopupHyperFixWidthLongWindow.inst.Living()?.textMsg is InlineText text) text.ListenAlone(OnLinkClick);
    }

    private void OnLinkClick(string key, MarkupText.HrefInfo link, PointerEvent e)
    {
        // This key opens the gain at the pointer and leaves the window as it is; any other key
        // folds or unfolds the details.
        if (key == gainLink)
        {
            PartHint.Show(gain, e.position);
            return;
        }
        QXOption.skillAttrDetailShow.value = !QXOption.skillAttrDetailShow.value;
        ShowAt(point);
    }
}
