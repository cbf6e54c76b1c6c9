/*
 * Answers three questions about a part's next star: what it consumes, whether the part may have
 * it, and which lines of text describe the gain. Costs and readiness are separate, so a caller has
 * to check both. The gains compare the unlock tables with the present star plus one, so they must
 * be read before the star is added.
 */
namespace Game;

/// <summary>What the next star of a part asks for, and what it brings.</summary>
internal static class PartStars
{
    private const int unlockBlocks = 5;

    /// <param name="reserved">Afterwards it holds only the part, which never pays for itself.</param>
    internal static ConsumeList Costs(DataPart part, ConsumeLock reserved)
    {
        // Clears whatever the caller had reserved among parts, so pass a lock that isn't needed
        // for anything else.
        reserved.ClearParts();
        reserved.AddParts(part.id);
        var table = part.type == PartType.MainFrame ? ConfigPartPrice._.StarUpMainFrame : ConfigPartPrice._.StarUp;
        return ConsumeFactory.CreateByBaseList(table[part.quality].consumes, part.star, 0, part, reserved, part.StarUpConsumeFilter);
    }

    /// <summary>Whether the part is ready for another star, whatever that costs.</summary>
    internal static bool IsReady(DataPart part, out string reason)
    {
        // An empty reason means ready, so the flag and the message can't disagree.
        reason = WhyNotReady(part) ?? "";
        return reason == "";
    }

    private static string? WhyNotReady(DataPart part)
    {
        if (part.star >= ConfigCommon._.PartMaxStar[part.quality]) return KestLocalization.GetScene("Msg", "MaxLevelLimit");
        var levels = ConfigCommon._.PartStarLevelRequire;
        // With three entries, a part of 2 stars reads the third; one of 3 stars is past the end
        // and gets 0, which asks for no level.
        int level = part.star < levels.Length ? levels[part.star] : 0;
        return part.level < level ? KestLocalization.FormatSceneType("Msg", "PartStarLevelRequire", level) : null;
    }

    /// <summary>
    /// The helpers return an empty string where there is nothing to tell; these are dropped here so
    /// that no blank lines appear.
    /// </summary>
    internal static string GainText(Part part) => string.Join('\n', Gains(part).Where(line => line != ""));

    private static IEnumerable<string> Gains(Part part)
    {
        var values = new PartInfoCollector { showContent = PartAttributeShowContent.StarUpAdd };
        // The components of the part write into the collector on this message, so it has to go out
        // before the collector is turned into text.
        part.sceneObject.Send("MC_WriteInfoText", values);
        return [values.ToString(part), CharGain(part), .. SkillGains(part), CharUnlock(part), .. SlotUnlocks(part)];
    }

    private static string CharGain(Part part)
    {
        var chars = part.charList.charList;
        // Without a numeric char there is no line at all; one char with a level or star bonus is
        // enough to choose the other wording.
        if (!chars.Any(CharTypeValueHelper.IsNumber)) return "";
        var key = chars.Any(CharTypeValueHelper.HasLevelOrStarUp) ? "CharHasStarOrLevelUp" : "Char";
        return KestLocalization.FormatType("StarUp", key,
            AttributeValueFmt.Float(ConfigPartGrowth.qualityStarUpCharBaseAddPercent[part.quality]));
    }

    private static IEnumerable<string> SkillGains(Part part) =>
        from skill in part.skillInfoList.skillInfos
        where skill.infoSkill is { canLevelUp: true }
        let gain = skill.ToAttrStarUpText().Trim()
        where gain != ""
        select $"{KestLocalization.FormatType("StarUp", "Skill", KestLocalization.GetCore("Skill", skill.name))}\n{gain}";

    private static string CharUnlock(Part part)
    {
        var stars = ConfigPartQuality._.StarUpUnlockCharCondition[part.quality];
        // A part with 2 stars looks for a 3 among entries 1 to 5 of its quality's row; entry 0
        // isn't read.
        var unlocks = Enumerable.Range(1, unlockBlocks).Any(block => stars[block] == part.star + 1);
        return unlocks ? KestLocalization.Get("StarUp", "CharUnlock") : "";
    }

    private static IEnumerable<string> SlotUnlocks(Part part)
    {
        List<Slot> slots = [];
        // For any other type the list stays empty and yields no lines. Two matching slots of one
        // kind give the same line twice.
        if (part.partType == PartType.MainFrame) part.sceneObject.GetAllInChildren(slots);
        return from slot in slots
               where slot.isStarUpUnlock && slot.starRequire == part.star + 1
               where slot.slotEnable is PartSub.ModuleSkill or PartSub.ModuleNormal
               select KestLocalization.Get("StarUp", $"UnlockSlot_{slot.slotEnable}");
    }
}
