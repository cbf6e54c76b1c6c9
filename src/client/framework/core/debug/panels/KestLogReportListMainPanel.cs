namespace Game;

/// <summary>Lists the current reports, one of each name.</summary>
public class KestLogReportListMainPanel : LogNoteListPanel
{
    private readonly Dictionary<string, LogNoteButton> entries = [];

    /// <summary>Sets or replaces the report of a name; without details it goes.</summary>
    internal void Set(string reportName, string detail)
    {
        var note = new LogNote(Color.white, ("Name", reportName), ("Detail", detail));
        if (entries.TryGetValue(reportName, out var known))
        {
            if (detail != "") known.Show(note, ShowDetailPanel);
            else if (entries.Remove(reportName)) Destroy(known.sceneObject);
        }
        else if (detail != "" && Add(note) is { } added)
        {
            added.name = reportName;
            entries.Add(reportName, added);
        }
    }
}
