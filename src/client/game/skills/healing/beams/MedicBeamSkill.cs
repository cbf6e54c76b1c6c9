/*
 * Makes all its beams once in OnNew and reuses them until OnDelete destroys them; OnFree only ends
 * their links. In battle, OnUpdate calls Relink once per interval, and there the subclass decides
 * which friend each free beam goes to.
 */
namespace Game;

/// <summary>Base of skills that keep healing beams on friends; the beams live as long as the skill.</summary>
public abstract class MedicBeamSkill : Skill
{
    protected readonly List<MedicLink> links = [];
    private float timer;

    /// <summary>How far its beams reach.</summary>
    public float radius { get; private set; }

    protected abstract int beamCount { get; }

    /// <summary>Seconds between two looks at who needs them.</summary>
    protected virtual float interval => 0.25f;

    protected virtual string pointName => "MedicPoint";
    protected virtual string beamName => nameof(MedicLink);

    /// <summary>
    /// Reads pointName, beamName and beamCount, so a subclass that computes one of them must do so
    /// before it calls this, as SkillLink does with its buff name.
    /// </summary>
    protected override void OnNew()
    {
        mode = SkillMode.Special;
        var medicInfo = SkillMedicInfoLoader.LoadMedicInfo(this);
        radius = medicInfo.medicDistance;
        // Without a point of that name the beams start at the unit's own object.
        var place = unit!.sceneObject.Find(pointName) ?? unit.sceneObject;
        for (var i = 0; i < beamCount; i++) links.Add(MakeBeam(place, medicInfo));
    }

    private MedicLink MakeBeam(SceneObject place, MedicInfo medicInfo)
    {
        var link = Mount<MedicLink>(beamName, place, nameof(MedicLink), depth: -0.1f);
        link.Init(unit!, medicInfo, radius);
        return link;
    }

    protected override void OnFree()
    {
        timer = 0;
        foreach (var link in links) link.EndLink();
    }

    protected override void OnDelete()
    {
        base.OnDelete();
        foreach (var link in links) EngineObject.Destroy(link.sceneObject);
        links.Clear();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!Common.isInBattle || CheckUnit() is not { } healer || healer.isForbidSkill) return;
        if (healer.sceneObject.Get<QXUnitAI>() is not { } ai) return;
        // Counts only while the unit can act, so time spent with skills forbidden doesn't bring
        // the next look closer.
        timer += Time.step;
        if (timer < interval) return;
        timer = 0;
        Relink(ai);
    }

    protected abstract void Relink(QXUnitAI ai);
}
