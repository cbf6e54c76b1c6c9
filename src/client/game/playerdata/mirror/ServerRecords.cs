/*
 * Reads typed values out of server replies and turns a missing field, or a value that is no list,
 * into a FormatException. DataMirror.Take catches it while a list is filled and reports it as a
 * client error.
 */
namespace Game;

/// <summary>Reads the records of servers, whose fields have to be there.</summary>
internal static class ServerRecords
{
    public static Json Field(this Json record, string name) => record[name] ?? throw new FormatException($"there is no \"{name}\"");
    public static int Int(this Json record, string name) => (int)record.Field(name).truncated;
    public static string Text(this Json record, string name) => record.Field(name).text ?? "";
    public static DateTime Time(this Json record, string name) => KestDateTime.TimestampToDateTime(record.Text(name));
    /// <summary>
    /// A missing field fails at the call, but the numbers are converted only while the result is
    /// enumerated.
    /// </summary>
    public static IEnumerable<int> Ints(this Json record, string name) => record.Field(name).items.Select(number => (int)number.truncated);
    public static IEnumerable<string> Texts(this Json record, string name) => record.Field(name).items.Select(text => text.text ?? "");

    /// <summary>Reads all elements of an array; an error tells at which one it stopped.</summary>
    public static void Each(this Json array, Action<Json> read) => array.Each((record, _) => read(record));

    public static void Each(this Json array, Action<Json, int> read)
    {
        if (array.kind != JsonKind.Array) throw new FormatException($"{array} is no list");
        for (var i = 0; i < array.count; i++)
        {
            try
            {
                read(array[i], i);
            }
            catch (Exception error)
            {
                // Nested lists add one suffix per level, the inner first: number=2 with its entry,
                // then number=0 with the record around it.
                throw new FormatException($"{error.Message}&&number={i}&&{array[i]}", error);
            }
        }
    }
}
