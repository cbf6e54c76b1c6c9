/*
 * Parses the text in one pass into a TreeText, without looking up any class or asset. Read calls
 * ReadLine until the text is used up; that hands a line to ReadObject or ReadMoreComponents, which
 * go down through components and fields to values. They share the cursor "at", and the stack
 * "open" holds the objects that can still take children. A syntax error is thrown as a
 * FormatException, which ReadLine notes as a mistake before it goes on with the next line.
 */
using System.Text;

namespace Orrery;

/// <summary>Reads the text of scene and template files: an object a line, its components behind bars, its children indented.</summary>
internal sealed class TreeReader
{
    private readonly string text;
    private readonly TreeText result;
    /// <summary>
    /// From bottom to top the indents strictly grow, because ReadObject removes equal or deeper
    /// ones before it adds its own.
    /// </summary>
    private readonly Stack<(int indent, ObjectText parent)> open = [];
    private int at;
    private int line = 1;
    private int lineStart;

    private TreeReader(string file, string text)
    {
        this.text = text;
        result = new TreeText(file, [], []);
    }

    internal static TreeText Read(string file, string text)
    {
        var reader = new TreeReader(file, text.Replace("\r\n", "\n"));
        while (reader.at < reader.text.Length) reader.ReadLine();
        return reader.result;
    }

    private Place place => new(line, at - lineStart + 1);
    /// <summary>
    /// Past the end this gives a line break, so loops within a line need no bounds check; loops
    /// across lines must compare "at" with the length themselves.
    /// </summary>
    private char next => at < text.Length ? text[at] : '\n';

    private void ReadLine()
    {
        try
        {
            SkipBlanks();
            var indent = at - lineStart;
            if (next == '|') ReadMoreComponents();
            else if (next is not ('\n' or '#')) ReadObject(indent);
            if (next == '#') SkipLine();
            if (next != '\n') throw Wrong("expected a blank, \"|\" or the end of the line");
        }
        catch (FormatException error)
        {
            // The place is where reading stopped. What the line gave before that stays in the
            // result.
            result.mistakes.Add(new Mistake(result.file, place, error.Message));
            SkipLine();
        }
        EndLine();
    }

    /// <summary>
    /// With objects at indents 0, 2 and 4 open, a line at indent 2 closes the last two and becomes
    /// a child of the one at 0.
    /// </summary>
    private void ReadObject(int indent)
    {
        while (open.TryPeek(out var above) && above.indent >= indent) open.Pop();
        if (open.Count == 0 && indent > 0) throw Wrong("the first object of a file stands at the beginning of its line");
        var start = place;
        var target = new ObjectText(next == '"' ? ReadQuoted() : ReadBare("a name"), start, [], [], []);
        (open.TryPeek(out var parent) ? parent.parent.children : result.roots).Add(target);
        // Opened before its fields are read, so that the lines below still find their parent when
        // a field is wrong.
        open.Push((indent, target));
        ReadFields(target.fields);
        ReadComponents(target);
    }

    /// <summary>A line that begins with a bar goes on with the object above it.</summary>
    private void ReadMoreComponents()
    {
        if (!open.TryPeek(out var above)) throw Wrong("there is no object yet that this component could belong to");
        ReadComponents(above.parent);
    }

    private void ReadComponents(ObjectText target)
    {
        while (next == '|')
        {
            at++;
            SkipBlanks();
            // Kept to go back: in "| size=4" the word proves to be a field only at the "=", and
            // ReadFields must read it again from its start. A field without a value can't be told
            // apart here and counts as a class.
            var (start, from) = (place, at);
            var word = ReadWord("a component's class");
            // A field behind the bar goes on with the component before it.
            if (next == '=' && target.components.Count > 0) at = from;
            else target.components.Add(new ComponentText(word, start, []));
            ReadFields(target.components[^1].fields);
        }
    }

    private void ReadFields(List<FieldText> into)
    {
        SkipBlanks();
        while (next is not ('\n' or '|' or '}' or '#'))
        {
            var start = place;
            var name = ReadWord("a field's name");
            ValueText? value = null;
            if (next == '=')
            {
                at++;
                value = ReadValue();
            }
            into.Add(new FieldText(name, start, value));
            // A "#" needs a blank before it, for within a bare value it is an ordinary character,
            // as in a colour.
            if (next is not (' ' or '\n' or '|' or '}')) throw Wrong("expected a blank after the value");
            SkipBlanks();
        }
    }

    private ValueText ReadValue()
    {
        var start = place;
        switch (next)
        {
            case '"': return new WordText(ReadQuoted(), isQuoted: true, start);
            case '[': return ReadList(start);
            case '{': return ReadRecord(start);
            default:
                var word = new WordText(ReadBare("a value"), isQuoted: false, start);
                // "GUI/Hit:Sprite" is noted as "GUI/Hit"; "&Panel/Title" names an object of the
                // file and is left out.
                if (word.text.Contains('/') && word.text[0] != '&') result.references.Add(word.text.Split(':')[0]);
                return word;
        }
    }

    private ListText ReadList(Place start)
    {
        var list = new ListText([], start);
        at++;
        // Blanks and line breaks part the items. A comma doesn't, since ReadBare takes it into the
        // word: "[1,2 3,4]" has two items.
        for (SkipBlanksAndLines(); next != ']'; SkipBlanksAndLines())
        {
            if (at >= text.Length) throw Wrong($"the list that begins in line {start.line} has no end");
            list.items.Add(ReadValue());
        }
        at++;
        return list;
    }

    private RecordText ReadRecord(Place start)
    {
        var record = new RecordText([], start);
        at++;
        for (SkipBlanksAndLines(); next != '}'; SkipBlanksAndLines())
        {
            if (at >= text.Length) throw Wrong($"the record that begins in line {start.line} has no end");
            ReadFields(record.fields);
            // ReadFields also stops at a bar or "#", and neither may stand between the fields of a
            // record.
            if (next is not ('}' or '\n')) throw Wrong("expected a field or \"}\"");
        }
        at++;
        return record;
    }

    private string ReadWord(string what)
    {
        var start = at;
        while (char.IsLetterOrDigit(next) || next is '_' or '.') at++;
        return at > start ? text[start..at] : throw Wrong($"expected {what}");
    }

    private string ReadBare(string what)
    {
        var start = at;
        while (next is not (' ' or '\t' or '\n' or '|' or ']' or '}' or '"' or '=')) at++;
        return at > start ? text[start..at] : throw Wrong($"expected {what}");
    }

    private string ReadQuoted()
    {
        var read = new StringBuilder();
        for (at++; next != '"'; at++)
        {
            if (next == '\n') throw Wrong("the text has no closing quote");
            if (next != '\\')
            {
                read.Append(next);
                continue;
            }
            // Moves onto the character after the backslash; the loop's own step then passes it.
            at++;
            read.Append(next switch { 'n' => '\n', '"' => '"', '\\' => '\\', _ => throw Wrong("expected \\n, \\\" or \\\\") });
        }
        at++;
        return read.ToString();
    }

    private void SkipBlanks()
    {
        while (next == ' ') at++;
        if (next == '\t') throw Wrong("files are written without tabs");
    }

    private void SkipBlanksAndLines()
    {
        for (SkipBlanks(); next == '\n' && at < text.Length; SkipBlanks()) EndLine();
    }

    private void SkipLine()
    {
        while (next != '\n') at++;
    }

    /// <summary>
    /// Cursor, line and line start change together, also inside lists and records that span lines,
    /// so that later places stay right.
    /// </summary>
    private void EndLine()
    {
        at++;
        line++;
        lineStart = at;
    }

    private static FormatException Wrong(string message) => new(message);
}
