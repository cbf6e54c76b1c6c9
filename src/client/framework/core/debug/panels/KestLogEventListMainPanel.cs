/*
 * Turns each event into a note of three labelled parts, using colorDefault where no colour was
 * given, and adds it with maxGridCount as the limit.
 */
namespace Game;

/// <summary>Lists the latest recorded events.</summary>
public class KestLogEventListMainPanel : LogNoteListPanel
{
    [Authored] public int maxGridCount = 30;
    [Authored] public Color colorDefault = new(209 / 255f, 244 / 255f, 1);

    internal void Add(string tagFlag, string title, string detail, Color? color) =>
        Add(new(color ?? colorDefault, ("Tag", tagFlag), ("Title", title), ("Detail", detail)), maxGridCount);
}
