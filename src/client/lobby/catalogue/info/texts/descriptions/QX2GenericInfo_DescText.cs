/*
 * Builds a description of several lines by collecting them in a list and joining them; the
 * category and sub-mark lines are left out when their values are empty.
 */
namespace Game;

/// <summary>A ship's class, its part in a battle and its story.</summary>
public class QX2GenericInfo_DescText : SourceText
{
    protected override string TextOf(QX2GenericSource source)
    {
        List<string> lines = [$"{Heading(KestLocalization.Get("UnitTypeShort"))} {KestLocalization.Get("UnitType", $"{source.unitType}")}"];
        if (source.positionCategory != "")
            lines.Add($"{Heading(KestLocalization.Get("PartCategory"))} {DescribeCategory(source.positionCategory)}");
        if (source.subMark != "") lines.Add($"{Heading(KestLocalization.Get("PartCategoryFlag"))} {source.subMark}");
        // The leading break sets the story apart with a blank line; without a story only that
        // break is added, and Trim removes it.
        lines.Add($"\n{Backstory(QX2GenericSource.OptionalText("UnitDesc", source.name))}");
        return string.Join('\n', lines).Trim();
    }

    private static string DescribeCategory(string category) => QXUtils.TextColor(
        $"{KestLocalization.Get("UnitCategoryMain", category)}\n{KestLocalization.Get("UnitCategoryMainDesc", category)}",
        Common.GetCategoryColor(category));
}
