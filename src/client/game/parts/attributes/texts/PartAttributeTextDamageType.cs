/*
 * Turns a set of damage type flags into localized names joined by spaces, with icons in the row.
 * Names is static, so other code can get the same list without a row.
 */
namespace Game;

/// <summary>The damage types of an attack, each with its icon.</summary>
public class PartAttributeTextDamageType(DamageType damageType) : PartAttributeRow("DamageType"), PartAttributeIcon
{
    /// <summary>
    /// Normal is left out because Names answers it before looking at flags; the descending order
    /// fixes the order of the names.
    /// </summary>
    private static readonly DamageType[] kinds =
        [.. Enum.GetValues<DamageType>().Where(kind => kind != DamageType.Normal).OrderDescending()];

    public readonly DamageType damageType = damageType;

    public override string GetValueText() => Names(damageType, withIcons: true);
    public override string ToDetailDescText(Part part) => PartAttributeConfig.GetAttribueDesc(part, descKey, damageType);

    internal static string Names(DamageType type, bool withIcons)
    {
        if (type == DamageType.Normal) return Name(type);
        // A value that combines two kinds yields both names, the one with the higher enum value
        // first.
        var set = kinds.Where(kind => type.HasFlag(kind));
        return string.Join(' ', set.Select(kind => (withIcons ? ConfigInlineIcon.Get($"{kind}") : "") + Name(kind)));
    }

    private static string Name(DamageType kind) => KestLocalization.Get("DamageType", $"{kind}");
}
