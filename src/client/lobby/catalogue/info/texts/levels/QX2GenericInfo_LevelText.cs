namespace Game;

/// <summary>The level with what is added to it; the computer keeps its levels to itself.</summary>
public class QX2GenericInfo_LevelText : LevelText
{
    protected override string? TextOf(QX2GenericSource source) =>
        source.player.playerType == PlayerType.Computer ? "" : base.TextOf(source);
}
