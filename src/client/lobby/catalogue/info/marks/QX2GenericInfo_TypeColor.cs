/*
 * Overrides only the choice of colour; the base class still handles MC_Show and empty entries.
 * Entries of a computer player keep the base class's colours. The arms are tried in order, so any
 * other entry outside the fleet is grey, whatever its type or rarity.
 */
namespace Game;

/// <summary>Colours its image by how rare an entry is; what is locked is grey.</summary>
public class QX2GenericInfo_TypeColor : QX2GenericInfoComputer_TypeColor
{
    private const int fine = 2;

    private static readonly Color locked = new(0.5f, 0.5f, 0.5f);
    private static readonly Color normal = new(0, 0.8f, 0.8f);

    protected override Color? ColorOf(QX2GenericSource source) => source switch
    {
        { player.playerType: PlayerType.Computer } => base.ColorOf(source),
        { isInFleet: false } => locked,
        { type: GenericType.Unit, research.rarity: not UnitRarity.Normal } => Common.qualityColors[rare],
        { type: GenericType.Unit } => normal,
        { type: GenericType.CustomUnit } => Common.qualityColors[legendary],
        _ => Common.qualityColors[fine],
    };
}
