using System.Globalization;

namespace KestNetworkSocketIO;

/// <summary>
/// One text message of Socket.IO over Engine.IO 4, in the main namespace: its kind, an id and JSON, as in 427["name",{}].
/// </summary>
/// <param name="id">Ties an acknowledgement to its event; an event without one expects none.</param>
public readonly record struct SocketPacket(PacketKind kind, Json? data = null, int? id = null)
{
    /// <summary>The digits with which each kind begins, in the order of <see cref="PacketKind"/>.</summary>
    private static readonly string[] marks = ["0", "1", "2", "3", "40", "41", "42", "43", "44"];

    /// <summary>The name of an event; null when the packet has none.</summary>
    public string? eventName => Argument(0)?.text;

    /// <summary>What an event carries after its name.</summary>
    public Json? body => Argument(1);

    public static SocketPacket Event(string name, Json? body, int? id = null) =>
        new(PacketKind.Event, body is null ? Json.Array(name) : Json.Array(name, body), id);

    public static SocketPacket Ack(int id, Json answer) => new(PacketKind.Ack, Json.Array([answer]), id);

    /// <returns>Null for a kind that we don't speak; where the JSON is broken, the data is a null value.</returns>
    public static SocketPacket? Parse(string text)
    {
        var kind = Array.FindIndex(marks, mark => text.StartsWith(mark, StringComparison.Ordinal));
        if (kind < 0) return null;
        var rest = text.AsSpan(marks[kind].Length);
        var json = rest.TrimStart("0123456789");
        int? id = int.TryParse(rest[..^json.Length], CultureInfo.InvariantCulture, out var number) ? number : null;
        return new SocketPacket((PacketKind)kind, json.IsEmpty ? null : Json.Parse(json.ToString()), id);
    }

    public override string ToString() => $"{marks[(int)kind]}{id}{data}";

    private Json? Argument(int index) => data is { kind: JsonKind.Array } && index < data.count ? data[index] : null;
}
