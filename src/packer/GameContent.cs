/*
 * Shows a content folder with the XML topics below each language's subfolder merged into one
 * document. The constructor groups the topics by their joined name, and that lookup decides
 * whether Read merges them anew or passes on the file's own bytes.
 */
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Packer;

/// <summary>
/// The content folder as the game sees it: the topics in "Data/Lang/english/UI/" are joined into "Data/Lang/english/UI.xml".
/// </summary>
public sealed partial class GameContent : IContentSource
{
    private readonly FolderSource sources;
    private readonly ILookup<string, string> topicsOf;

    public GameContent(string folder)
    {
        sources = new FolderSource(folder);
        topicsOf = sources.files.Where(file => Topic().IsMatch(file)).ToLookup(JoinedName);
        // A folder's topics all give one name, hence Distinct; ordinal order is the same under
        // every culture.
        files = [.. sources.files.Select(JoinedName).Distinct().Order(StringComparer.Ordinal)];
    }

    public IEnumerable<string> files { get; }

    public byte[] Read(string file) => topicsOf.Contains(file) ? Join(topicsOf[file]) : sources.Read(file);

    public void Dispose() => sources.Dispose();

    /// <summary>
    /// "Data/Lang/english/UI/shop/a.xml" gives "Data/Lang/english/UI.xml"; a file directly in
    /// "english" doesn't match and keeps its name.
    /// </summary>
    [GeneratedRegex(@"^(Data/Lang/[^/]+/[^/]+)/.+\.xml$")]
    private static partial Regex Topic();

    private static string JoinedName(string file) => Topic().Replace(file, "$1.xml");

    private byte[] Join(IEnumerable<string> topics)
    {
        var roots = topics.Select(ReadRoot).ToArray();
        // Only the roots' child elements are kept; the name comes from the first root, and
        // attributes of the roots are dropped.
        var joined = new XElement(roots[0].Name, roots.Elements());
        return Encoding.UTF8.GetBytes(joined.ToString(SaveOptions.DisableFormatting));
    }

    private XElement ReadRoot(string topic)
    {
        try
        {
            return XElement.Load(new MemoryStream(sources.Read(topic)), LoadOptions.PreserveWhitespace);
        }
        catch (XmlException error)
        {
            // Names the topic, and is a kind of error that Program reports.
            throw new InvalidDataException($"{topic}: {error.Message}", error);
        }
    }
}
