namespace Game;

/// <summary>The levels that pilots and traits add.</summary>
public class QX2GenericInfo_LevelAddText : SourceText
{
    protected override string TextOf(QX2GenericSource source) => source.isInFleet ? AttributeValueFmt.IntAddOnly(source.levelAdd) : "";
}
