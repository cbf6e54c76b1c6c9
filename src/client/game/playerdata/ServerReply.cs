namespace Game;

/// <summary>Reads what a server's reply holds under one name.</summary>
internal static class ServerReply
{
    /// <summary>Reads a value that is there; a mistake in it becomes a client error, and what was read before stays.</summary>
    /// <returns>True when it was there and in order.</returns>
    public static bool Read(this Json reply, string name, string reader, Action<Json> read)
    {
        if (reply[name] is not { } value) return false;
        try
        {
            read(value);
            return true;
        }
        catch (Exception error)
        {
            GameClient.SetRspDataParseError(reader, reply, error.Message, error.StackTrace);
            return false;
        }
    }

    /// <summary>The same for each element of an array; the first one with a mistake ends it.</summary>
    public static bool ReadEach(this Json reply, string name, string reader, Action<Json> read) => reply.Read(name, reader, array =>
    {
        for (var i = 0; i < array.count; i++)
        {
            try
            {
                read(array[i]);
            }
            catch (Exception error)
            {
                throw new FormatException($"{error.Message}&&number={i}&&{array[i]}", error);
            }
        }
    });

    /// <summary>A field that has to be there.</summary>
    public static Json Field(this Json record, string name) => record[name] ?? throw new FormatException($"there is no \"{name}\"");

    public static int Int(this Json record, string name) => (int)record.Field(name).truncated;
    public static string Text(this Json record, string name) => record.Field(name).text ?? "";
    public static IEnumerable<int> Ints(this Json record, string name) => record.Field(name).items.Select(number => (int)number.truncated);
}
