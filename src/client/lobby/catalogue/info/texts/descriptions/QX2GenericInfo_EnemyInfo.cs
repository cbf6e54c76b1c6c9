/*
 * Joins an optional hint and an optional story, with text keys that depend on whether the entry is
 * a prefab unit.
 */
namespace Game;

/// <summary>What is known of an enemy: a hint, and its story.</summary>
public class QX2GenericInfo_EnemyInfo : SourceText
{
    protected override string? emptyText => null;

    protected override string TextOf(QX2GenericSource source)
    {
        var (markType, storyType) = source.type == GenericType.PrefabUnit
            ? ("PrefabSubMark", "PrefabUnitDesc")
            : ("UnitSubMark", "UnitDesc");
        var mark = QX2GenericSource.OptionalText(markType, source.name);
        var hint = mark == "" ? "" : $"{Heading(KestLocalization.Get("DefinitionHelp"))}\n{mark}";
        // Trim removes the blank lines left over when the hint or the story is missing.
        return $"{hint}\n\n{Backstory(QX2GenericSource.OptionalText(storyType, source.name))}".Trim();
    }
}
