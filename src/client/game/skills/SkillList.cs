namespace Game;

/// <summary>The skills of a unit, at most one of each name, and their locks.</summary>
public sealed class SkillList
{
    /// <summary>The name of the lock that all skills of the unit share.</summary>
    private const string everySkill = "_G_";

    public readonly List<Skill> skills = [];
    private readonly HashSet<string> locks = [];
    private readonly List<Skill> __forbidInterruptList = [];

    /// <summary>Makes the skills that a part grants; of two with one name the higher level stays.</summary>
    public void Add(Unit u, Part? p, SkillInfoList skillInfos)
    {
        foreach (var grant in skillInfos.skillInfos)
        {
            var isSingle = grant.infoSkill is { generic.allowMulti: false };
            if (isSingle && skills.Exists(skill => skill.name == grant.name && skill.genericLevel >= grant.genericLevel)) continue;
            if (SkillFactory.Create(grant, u, p, false) is not { } made) continue;
            for (var i = skills.Count - 1; isSingle && i >= 0; i--)
                if (skills[i].name == grant.name) Remove(skills[i]);
            skills.Add(made);
        }
    }

    private void Remove(Skill skill)
    {
        skill.Free();
        skill.Delete();
        skills.Remove(skill);
    }

    public void Update()
    {
        for (var i = 0; i < skills.Count; i++)
        {
            var skill = skills[i];
            if (skill.isFree) continue;
            try
            {
                skill.EndWarmUpIfDue();
                skill.OnUpdate();
            }
            catch (Exception error)
            {
                // What fails once would fail in each frame; the unit's next life tries it again.
                KestLog.Error($"Skill {skill.name}: {error.Message}", error.StackTrace);
                skill.Free();
            }
        }
    }

    /// <summary>Returns the skills whose cast this interrupted; the list is good until the next call.</summary>
    public List<Skill> Forbid(float time)
    {
        __forbidInterruptList.Clear();
        foreach (var skill in skills)
            if (skill.Forbid(time)) __forbidInterruptList.Add(skill);
        return __forbidInterruptList;
    }

    public int Count() => skills.Count;
    public Skill? Get(int i) => i >= 0 && i < skills.Count ? skills[i] : null;

    public Skill? Get(string name)
    {
        foreach (var skill in skills)
            if (skill.name == name) return skill;
        return null;
    }

    /// <summary>The first skill whose name contains the text.</summary>
    public Skill? GetLike(string name)
    {
        foreach (var skill in skills)
            if (skill.name.Contains(name)) return skill;
        return null;
    }

    public void ReloadCastDistance(Unit unit)
    {
        foreach (var skill in skills) skill.ReloadCastDistance(unit);
    }

    public void Init()
    {
        foreach (var skill in skills) skill.Init();
        locks.Clear();
    }

    public void Free()
    {
        foreach (var skill in skills) skill.Free();
        locks.Clear();
    }

    public void Delete()
    {
        foreach (var skill in skills) skill.Delete();
        skills.Clear();
        locks.Clear();
    }

    public void Clear()
    {
        while (skills.Count > 0) Remove(skills[0]);
        locks.Clear();
    }

    /// <summary>Skills that share the name of a lock don't cast themselves while one of them holds it.</summary>
    public bool IsExclusiveLocked(string exclusiveName) => locks.Contains(LockName(exclusiveName));

    public bool ExclusiveLock(string exclusiveName) => locks.Add(LockName(exclusiveName));
    public bool ExclusiveUnlock(string exclusiveName) => locks.Remove(LockName(exclusiveName));

    private static string LockName(string exclusiveName) => exclusiveName == "" ? everySkill : exclusiveName;
}
