namespace Game;

/// <summary>A text about an entry of the catalogue.</summary>
public abstract class SourceText : InfoText
{
    /// <summary>What an empty slot shows; null leaves the text as it is.</summary>
    protected virtual string? emptyText => "";

    public virtual void MC_Show(QX2GenericSource source)
    {
        if ((source.isEmpty ? emptyText : TextOf(source)) is { } value) text.text = value;
    }

    /// <summary>Null leaves the text as it is.</summary>
    protected abstract string? TextOf(QX2GenericSource source);

    protected static string Heading(string text) => AttributeValueFmt.Highlight2(text);

    protected static string Backstory(string story) => story == "" ? "" : $"{Heading(KestLocalization.Get("Backstory"))} \n{story}";
}
