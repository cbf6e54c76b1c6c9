/*
 * Shows a computer player's score only if its units contain the entry's name, and another player's
 * only for units and assembled ships.
 */
namespace Game;

/// <summary>How strong a ship is.</summary>
public class QX2GenericInfo_ScoreText : SourceText
{
    protected override string TextOf(QX2GenericSource source)
    {
        var isRated = source.player.playerType == PlayerType.Computer
            ? source.player.units?.Get(source.name) is not null
            : source.type == GenericType.Unit || source.isAssembled;
        return isRated ? Labeled(KestLocalization.Get("Score"), source.score) : "";
    }
}
