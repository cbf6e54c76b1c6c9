namespace Game;

/// <summary>The kind of an opponent's entry.</summary>
public class QX2GenericInfoComputer_Name2Text : SourceText
{
    protected override string TextOf(QX2GenericSource source) => source.unitTypeNameText;
}
