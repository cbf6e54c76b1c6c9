using System.Diagnostics;

namespace KestNetworkSocketIO;

/// <summary>The handlers that wait for acknowledgements; each is called once, with the server's arguments or with null.</summary>
internal sealed class PendingAcks
{
    private readonly List<Entry> waiting = [];
    private int lastId;

    private sealed record Entry(int id, Action<Json?> handler, long sent, float seconds);

    public int count => waiting.Count;

    /// <summary>Of the last event that was acknowledged.</summary>
    public TimeSpan roundTrip { get; private set; }

    /// <returns>The id that the event has to carry.</returns>
    public int Add(Action<Json?> handler, float seconds)
    {
        waiting.Add(new Entry(++lastId, handler, Stopwatch.GetTimestamp(), seconds));
        return lastId;
    }

    public void Answer(SocketPacket ack, long arrival)
    {
        if (Find(ack.id) is not { } entry) return;
        roundTrip = Stopwatch.GetElapsedTime(entry.sent, arrival);
        End(entry, ack.data);
    }

    public void Expire()
    {
        while (waiting.Find(entry => Stopwatch.GetElapsedTime(entry.sent).TotalSeconds > entry.seconds) is { } late) End(late, null);
    }

    public void Clear(bool callback)
    {
        var dropped = waiting.ToArray();
        waiting.Clear();
        if (!callback) return;
        foreach (var entry in dropped) entry.handler(null);
    }

    private Entry? Find(int? id) => waiting.Find(entry => entry.id == id);

    private void End(Entry entry, Json? data)
    {
        waiting.Remove(entry);
        entry.handler(data);
    }
}
