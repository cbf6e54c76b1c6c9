/*
 * Keeps two sets of names, dialogs and tutorials, in step with the server's data. Read empties and
 * refills both, while the AS_ methods add one name and, through Record, write the same addition
 * into the caller's request. HasTutorial answers from the tutorial set and from
 * tutorialMainFinish, which Read derives from that set.
 */
namespace Game;

/// <summary>What the player has been through already: story dialogs and tutorials.</summary>
public class DataUserState() : DataMirror(dataTarget)
{
    public const string dataTarget = "userState";

    /// <summary>Stands for all tutorials.</summary>
    private const string all = "_All";

    /// <summary>
    /// The field's name is also its key in the data, so renaming it changes what Read finds.
    /// </summary>
    public readonly HashSet<string> dialog = [];
    public readonly HashSet<string> tutorial = [];

    /// <summary>What only this device remembers, until the next login.</summary>
    public readonly HashSet<string> localTempFlag = [];

    /// <summary>The tutorial of the first missions is over.</summary>
    public bool tutorialMainFinish { get; set; }

    public bool HasTutorial(string name, bool tutorialMainOnly = false) =>
        (tutorialMainOnly && tutorialMainFinish) || tutorial.Contains(all) || tutorial.Contains(name);

    public bool AS_DialogAdd(string name, Json req)
    {
        var isNew = Record(dialog, name, req, "dialogAdd");
        if (!isNew) KestLog.Error("DataUserState.AS_DialogAdd:same name item exists");
        return isNew;
    }

    public bool AS_TutorialAdd(string name, Json req) => Record(tutorial, name, req, "tutorialAdd");

    public bool HasLocalTempFlag(string name) => localTempFlag.Contains(name);
    public bool AddLocalTempFlag(string name) => localTempFlag.Add(name);
    public void RemoveLocalTempFlag(string name) => localTempFlag.Remove(name);

    protected override bool isCounted => false;

    protected override void Read(Json data)
    {
        localTempFlag.Clear();
        Fill(dialog, data, nameof(dialog));
        Fill(tutorial, data, nameof(tutorial));
        // Once true, this stays true even if a later read lists neither name.
        tutorialMainFinish |= tutorial.Contains(all) || tutorial.Contains(TutorialStateName.TutorialMainFinish);
    }

    private static bool Record(HashSet<string> names, string name, Json req, string record)
    {
        if (!names.Add(name)) return false;
        // The id is the count after adding, less one: the fourth name gets 3. A duplicate has
        // returned before this and leaves the request untouched.
        req.Add(record, new Json { { "id", names.Count - 1 }, { "name", name } });
        return true;
    }

    private static void Fill(HashSet<string> names, Json data, string field)
    {
        names.Clear();
        // Without the field the set stays empty rather than keeping its old names.
        if (data.Has(field)) names.UnionWith(data.Texts(field));
    }
}
