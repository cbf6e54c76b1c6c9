namespace Game;

/// <summary>The stars of a custom unit.</summary>
public class QX2GenericInfo_StarText : SourceText
{
    protected override string TextOf(QX2GenericSource source) =>
        source.type == GenericType.CustomUnit && source.unit != null ? Stars(source.unit.star, inWords: showLabel) : "";
}
