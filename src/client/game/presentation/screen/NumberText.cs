namespace Game;

/// <summary>Writes two numbers with a sign between them into a text, and makes no new text while they stay the same.</summary>
internal sealed class NumberText(char sign)
{
    private (int first, int second, bool isShown) last = (-1, -1, false);

    internal void Write(Text text, int first, int second, bool isShown = true)
    {
        if (last == (first, second, isShown)) return;
        last = (first, second, isShown);
        text.text = isShown ? $"{first}{sign}{second}" : "";
    }
}
