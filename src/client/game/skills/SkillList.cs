namespace Game;

/// <summary>The skills of a unit, at most one of each name, and their locks.</summary>
public sealed class SkillList
{
    public readonly List<Skill> skills = [];

    /// <summary>Makes the skills that a part grants.</summary>
    public void Add(Unit u, Part p, SkillInfoList skillInfos) => throw new NotImplementedException();

    public void Update() => throw new NotImplementedException();

    /// <summary>Returns the skills whose cast this interrupted; the list is good until the next call.</summary>
    public List<Skill> Forbid(float time) => throw new NotImplementedException();

    public int Count() => skills.Count;
    public Skill? Get(int i) => i >= 0 && i < skills.Count ? skills[i] : null;
    public Skill? Get(string name) => throw new NotImplementedException();

    /// <summary>The first skill whose name contains the text.</summary>
    public Skill? GetLike(string name) => throw new NotImplementedException();

    public void ReloadCastDistance(Unit unit) => throw new NotImplementedException();
    public void Init() => throw new NotImplementedException();
    public void Free() => throw new NotImplementedException();
    public void Delete() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();

    public bool IsExclusiveLocked(string exclusiveName) => throw new NotImplementedException();
    public bool ExclusiveLock(string exclusiveName) => throw new NotImplementedException();
    public bool ExclusiveUnlock(string exclusiveName) => throw new NotImplementedException();
}
