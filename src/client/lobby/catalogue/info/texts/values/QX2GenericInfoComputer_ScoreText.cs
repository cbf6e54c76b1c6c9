namespace Game;

/// <summary>How strong an opponent's entry is.</summary>
public class QX2GenericInfoComputer_ScoreText : SourceText
{
    protected override string? emptyText => null;

    protected override string TextOf(QX2GenericSource source) => $"{source.score}";
}
