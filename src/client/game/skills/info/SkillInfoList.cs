namespace Game;

/// <summary>The skills that a part grants.</summary>
public partial class SkillInfoList
{
    public readonly List<SkillInfo> skillInfos = [];

    public SkillInfo Item(int index) => skillInfos[index];
    public int Count() => skillInfos.Count;
    public void Clear() => skillInfos.Clear();
    public bool Contain(string name) => skillInfos.Exists(info => info.name == name);
    public bool CanAdd(string name, int quality) => !Contain(name);

    /// <summary>Leaves out a skill that no table knows.</summary>
    public void Add(string name, int levelAdd, int starAdd, int quality, string remark, IPartProperty part)
    {
        var info = new SkillInfo(name, part, levelAdd, starAdd, quality, remark);
        if (info.infoSkill is not null) skillInfos.Add(info);
    }

    public void AddForShow(string name, Part part, string remark)
    {
        if (!Contain(name)) skillInfos.Add(new SkillInfo(name, part, 0, 0, -1, remark));
    }

    public void Delete(string name) => skillInfos.RemoveAll(info => info.name == name);

    /// <summary>Gives every grant what the part's characteristics add to it.</summary>
    public void LoadChar(Part part)
    {
        foreach (var info in skillInfos) part.charList.GetCharSkillGain(info);
    }
}
