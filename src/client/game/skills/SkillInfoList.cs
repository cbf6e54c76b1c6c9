/*
 * Keeps the skill grants of a part in one public list, which is read by index and thinned out by
 * name.
 */
using System.Xml;

namespace Game;

/// <summary>The skills that a part grants.</summary>
public partial class SkillInfoList
{
    /// <summary>
    /// The list object stays the same for the life of its owner, so whoever holds it sees each
    /// later change, including Clear.
    /// </summary>
    public readonly List<SkillInfo> skillInfos = [];

    /// <summary>
    /// The index must lie between 0 and Count() - 1; otherwise the list throws an
    /// ArgumentOutOfRangeException.
    /// </summary>
    public SkillInfo Item(int index) => skillInfos[index];
    public int Count() => skillInfos.Count;
    public void Clear() => skillInfos.Clear();
    public bool Contain(string name) => throw new NotImplementedException();
    public bool CanAdd(string name, int quality) => !Contain(name);

    public void Add(string name, int levelAdd, int starAdd, int quality, string remark, IPartProperty part) => throw new NotImplementedException();
    public void AddForShow(string name, Part part, string remark) => throw new NotImplementedException();
    /// <summary>
    /// Removes each grant of that name and does nothing when there is none; the indexes of later
    /// grants move down.
    /// </summary>
    public void Delete(string name) => skillInfos.RemoveAll(info => info.name == name);

    /// <summary>Gives every grant what the part's characteristics add to it.</summary>
    public void LoadChar(Part part) => throw new NotImplementedException();

    public void LoadXml_Fix(XmlElement? skillsNode, Part part) => throw new NotImplementedException();
    public void LoadXml_Quality(XmlElement? skillsNode, DataPart dataPart, Part part) => throw new NotImplementedException();
    public void LoadXml_StarUpUnlock(XmlElement? skillsNode, Part part) => throw new NotImplementedException();
    public void LoadXml_Old(XmlElement? skillsNode, Part part) => throw new NotImplementedException();
    public void Load_Affix(DataPart dataPart, Part part) => throw new NotImplementedException();
}
