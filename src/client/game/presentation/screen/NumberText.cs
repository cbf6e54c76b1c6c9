namespace Game;

/// <summary>Writes two numbers with a sign between them into a text, and makes no new text while they stay the same.</summary>
internal sealed class NumberText(char sign)
{
    private (int first, int second)? shown;

    internal void Write(Text text, int first, int second)
    {
        if (shown == (first, second)) return;
        shown = (first, second);
        text.text = $"{first}{sign}{second}";
    }

    internal void Clear(Text text)
    {
        shown = null;
        text.text = "";
    }
}
