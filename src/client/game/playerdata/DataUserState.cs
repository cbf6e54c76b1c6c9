namespace Game;

/// <summary>What the player has been told already: tutorials and story dialogs.</summary>
public class DataUserState
{
    /// <summary>Stands for all of them.</summary>
    private const string all = "_All";

    private readonly HashSet<string> tutorials = [];
    private readonly HashSet<string> dialogs = [];

    /// <summary>The tutorial of the first missions is over.</summary>
    public bool tutorialMainFinish => tutorials.Contains("_TMF");

    public bool init { get; private set; }

    public void FillData(Json reply) => init |= reply.Read("userState", "DataUserState.FillData", record =>
    {
        Take(tutorials, record.Field("tutorial"));
        Take(dialogs, record.Field("dialog"));
    });

    private static void Take(HashSet<string> names, Json list)
    {
        names.Clear();
        names.UnionWith(list.items.Select(name => name.text ?? ""));
    }

    public bool HasTutorial(string name, bool tutorialMainOnly = false) =>
        (tutorialMainOnly && tutorialMainFinish) || tutorials.Contains(all) || tutorials.Contains(name);

    public bool HasDialog(string name) => dialogs.Contains(name);
}
