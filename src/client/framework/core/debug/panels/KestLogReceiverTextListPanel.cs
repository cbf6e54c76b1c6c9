/*
 * Keeps received entries in a queue, each with the time at which it ends, and rebuilds a single
 * text component from that queue. Receive enters through Add, which queues and shows; OnStep takes
 * out what has run out and shows again only if something went.
 */
using System.Text;

namespace Game;

/// <summary>Shows the latest entries over the game, each for a few seconds.</summary>
public class KestLogReceiverTextListPanel : KestLogReceiver
{
    [Authored] public Text? textMessage;
    [Authored] public Color colorLog = new(1, 1, 1, 0.6f);
    [Authored] public Color colorError = new(1, 0, 0);
    [Authored] public Color colorWarn = new(1, 1, 0, 0.8f);
    [Authored] public int charCountLimit = 4000;
    [Authored] public float duration = 3;
    [Authored] public int maxLine = 10;

    private readonly Queue<(string text, float end)> lines = [];

    /// <summary>
    /// When Living yields nothing, the Text on its own object is taken and kept in textMessage for
    /// later reads.
    /// </summary>
    private Text text => textMessage = textMessage.Living() ?? sceneObject.Get<Text>()!;

    public override void SetReceiveEnable(bool receiveEnable)
    {
        base.SetReceiveEnable(receiveEnable);
        if (!receiveEnable) lines.Clear();
        text.sceneObject.SetActive(receiveEnable);
    }

    private protected override void Receive(LogType type, string msg, string stackTrace)
    {
        var entry = $"{msg}\n{stackTrace}";
        if (type == LogType.Log) Add(entry);
        else Add(entry, type == LogType.Warning ? colorWarn : colorError);
    }

    public void Add(string text)
    {
        lines.Enqueue((text, Time.now + duration));
        // Each call brings one entry, so dropping one is enough while maxLine stays the same.
        if (lines.Count > maxLine) lines.Dequeue();
        Show();
    }

    public void Add(string text, Color color) => Add($"<color=#{KestColor.ColorToHexStr(color)}>{text}</color>");

    protected override void OnStep()
    {
        // With an unchanged duration entries end in queue order, so the oldest decides. One added
        // at 10 for 3 seconds still stands at 13 and goes just after.
        if (!lines.TryPeek(out var oldest) || Time.now <= oldest.end) return;
        while (lines.TryPeek(out oldest) && Time.now > oldest.end) lines.Dequeue();
        Show();
    }

    private void Show()
    {
        var shown = new StringBuilder();
        foreach (var line in lines) shown.Append(line.text).Append('\n');
        text.text = shown.ToString(0, Math.Min(shown.Length, charCountLimit));
    }
}
