namespace Game;

/// <summary>What an entry is called.</summary>
public class QX2GenericInfo_NameText : SourceText
{
    protected override string TextOf(QX2GenericSource source) => source.unitAgentNameText;
}
