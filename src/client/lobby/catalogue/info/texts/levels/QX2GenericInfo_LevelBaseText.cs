namespace Game;

/// <summary>The level that was paid for.</summary>
public class QX2GenericInfo_LevelBaseText : LevelText
{
    protected override string LevelOf(QX2GenericSource source) => $"{source.levelBase}";
}
