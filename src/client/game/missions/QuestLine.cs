namespace Game;

/// <summary>One line of an event in the battle's quest text; it is written anew only when its numbers change.</summary>
internal sealed class QuestLine(string key)
{
    private (int count, int goal)? shown;
    private string text = "";

    internal string Text(int count, int goal = 0)
    {
        if (shown != (count, goal)) text = KestLocalization.FormatScene(key, count, goal);
        shown = (count, goal);
        return text;
    }
}

/// <summary>Two lines of an event in the battle's quest text, joined only when one of them changes.</summary>
internal sealed class QuestLines(string firstKey, string secondKey)
{
    private readonly QuestLine first = new(firstKey);
    private readonly QuestLine second = new(secondKey);
    private (string first, string second) shown;
    private string text = "";

    internal string Text((int count, int goal) one, (int count, int goal) two)
    {
        var now = (first: first.Text(one.count, one.goal), second: second.Text(two.count, two.goal));
        if (now != shown) text = now.first + now.second;
        shown = now;
        return text;
    }
}
