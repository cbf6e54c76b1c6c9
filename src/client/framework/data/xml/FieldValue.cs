using System.Xml;

namespace Game;

/// <summary>Reads the text of one field of a table; an error tells the file, the field and the text.</summary>
internal static class FieldValue
{
    /// <param name="origin">The file and the element in which the field stands.</param>
    internal static T Parse<T>(string origin, string name, string text, Func<string, T> parse)
    {
        try
        {
            return parse(text);
        }
        catch (Exception error) when (IsMisread(error))
        {
            throw Misread(origin, name, text, error);
        }
    }

    /// <summary>The value of an attribute, or the default when element or attribute are missing.</summary>
    internal static T Read<T>(XmlElement? element, string name, T defaultValue, Func<string, T> parse)
    {
        if (element?.GetAttributeNode(name)?.Value is not { } text) return defaultValue;
        try
        {
            return parse(text);
        }
        catch (Exception error) when (IsMisread(error))
        {
            throw Misread(Origin(element.OwnerDocument.BaseURI, element.Name), name, text, error);
        }
    }

    internal static string Origin(string file, string element) => $"{file} <{element}>".TrimStart();

    internal static bool IsMisread(Exception error) => error is FormatException or OverflowException or ArgumentException;

    private static FormatException Misread(string origin, string name, string text, Exception cause) =>
        new($"{origin} {name}=\"{text}\": {cause.Message}".TrimStart(), cause);
}
