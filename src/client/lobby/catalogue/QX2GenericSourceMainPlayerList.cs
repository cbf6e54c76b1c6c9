/*
 * Fills the signed-in player's catalogue from the research table, sorted by kind and weight, and
 * answers what his fleet has in use. Load makes the entries and mends doubled parts; Start then
 * builds the models over many frames, reporting through the wait object that the login polls or
 * reads. One entry can stand in several lists at once, so a change to it is seen in each of them.
 */
namespace Game;

/// <summary>The catalogue of the signed-in player, which outlasts battles and also lists what he hasn't unlocked.</summary>
[OpenToRules("The signed-in player has a catalogue of his own")]
public class QX2GenericSourceMainPlayerList : QX2GenericSourceList, LoadTaskAsync.ILoginTaskAsyncBridge
{
    private const int modelsPerFrame = 3;

    public List<QX2GenericSource> lightUnits = [];
    public List<QX2GenericSource> middleUnits = [];
    public List<QX2GenericSource> heavyUnits = [];
    public List<QX2GenericSource> baseSkills = [];
    public List<QX2GenericSource> turrets = [];
    public List<QX2GenericSource> baseUnits = [];

    /// <summary>All units, base skills and turrets.</summary>
    public List<QX2GenericSource> allGeneric = [];

    /// <summary>
    /// The weight lists and allGeneric are left out, because they repeat entries of the lists named
    /// here, which would then be cleared and recalculated twice.
    /// </summary>
    protected override IEnumerable<QX2GenericSource> entries => [.. base.entries, .. baseSkills, .. turrets, .. baseUnits];

    /// <summary>
    /// Usable only after Load, as are the InUse lookups that read it.
    /// </summary>
    private DataFleetInUse fleet => _playerData!.fleetInUse!;

    public override void Clear()
    {
        // Goes first, since it reaches the skills, turrets and base through entries. The player
        // data is kept, so isLoad stays true until a later Load replaces it.
        DropEntries();
        foreach (var list in new[] { lightUnits, middleUnits, heavyUnits, baseSkills, turrets, baseUnits, allGeneric }) list.Clear();
    }

    public override void Load(PlayerData data)
    {
        Begin(data);
        foreach (var research in InfoGenericUnitResearch.researchDict.Values)
        {
            // Research of a kind or weight without a list gets no entry at all.
            if (ListFor(research) is not { } list) continue;
            var entry = NewEntry(research.genericType, research.name);
            list.Add(entry);
            allGeneric.Add(entry);
            // A light unit thus stands in lightUnits, allGeneric and allUnits as one and the same
            // object.
            if (entry.type == GenericType.Unit) allUnits.Add(entry);
        }
        baseUnits.Add(NewEntry(GenericType.Base, data.playerBase!.name));
        ReloadCustomUnits();
        // Must follow ReloadCustomUnits, as it checks the entries of customUnits.
        CheckSlotSamePart();
    }

    /// <summary>Begins to build the models, a few in each frame.</summary>
    public virtual void Start(LoginTaskAsyncResultWait wait, string taskId)
    {
        wait.completeCount = 0;
        wait.isComplete = wait.isOK = false;
        // Has to count the same lists that Precreate walks, or the progress would not end at the
        // total.
        wait.totalCount = allUnits.Count + turrets.Count + customUnits.Count;
        ModelExhibitNode.Init();
        ModelExhibitNode.instance!.StartRoutine(Precreate(wait));
    }

    /// <summary>Building can't be called off.</summary>
    public virtual void GiveUp(string taskId) { }

    public virtual bool ReadyCheck(string taskId) => true;

    public virtual QX2GenericSource? GetSkillSource(string unitName) => Named(baseSkills, unitName);

    public virtual QX2GenericSource? GetTurretSource(string unitName) => Named(turrets, unitName);

    public virtual QX2GenericSource? GetGenericUnit(string unitName) => Named(allGeneric, unitName);

    /// <summary>
    /// The slot must exist in the fleet; a name without an entry gives null.
    /// </summary>
    public QX2GenericSource? GetUnitInUse(int slotId) => GetUnitSource(fleet.units[slotId]);

    public QX2GenericSource? GetSkillInUse() => GetSkillSource(fleet.skill);

    public QX2GenericSource? GetTurretInUse() => GetTurretSource(fleet.turret);

    public QX2GenericSource? GetBase() => baseUnits.FirstOrDefault();

    public QX2GenericSource? GetCustomInUse(int slotId) => GetCustomUnitSource(fleet.customUnits[slotId]);

    /// <summary>All entries of a kind that a player chooses from.</summary>
    public IReadOnlyList<QX2GenericSource> OfType(GenericType type) => type switch
    {
        GenericType.Unit => allUnits,
        GenericType.BaseSkill => baseSkills,
        GenericType.Turret => turrets,
        GenericType.CustomUnit => customUnits,
        _ => [],
    };

    private List<QX2GenericSource>? ListFor(InfoGenericUnitResearch research) => research.genericType switch
    {
        GenericType.BaseSkill => baseSkills,
        GenericType.Turret => turrets,
        GenericType.Unit => SimpleUnitDefine.GetDefenceType(research.name) switch
        {
            DefenceType.Light => lightUnits,
            DefenceType.Middle => middleUnits,
            DefenceType.Heavy => heavyUnits,
            _ => null,
        },
        _ => null,
    };

    // The lists are walked by index, since a new login may empty them between two frames.
    private IEnumerator<Wait> Precreate(LoginTaskAsyncResultWait wait)
    {
        foreach (var list in new[] { allUnits, turrets, customUnits })
            for (var i = 0; i < list.Count; i++)
            {
                _ = list[i].unit;
                wait.completeCount++;
                // The count starts anew with each list. Of 7 units, frames end after the third and
                // the sixth; the seventh shares its frame with the first three turrets.
                if ((i + 1) % modelsPerFrame == 0) yield return Wait.frame;
            }
        // Set even if the lists were emptied on the way, when completeCount stays below
        // totalCount.
        wait.isComplete = wait.isOK = true;
    }
}
