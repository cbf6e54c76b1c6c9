namespace Game;

/// <summary>The skills of a part: a row for each that has a name or comes from an affix.</summary>
public class PartSkillListPanel : Component
{
    [Authored] public SceneObject prefabSkillIcon = null!, prefabAffix = null!;

    public void Show(Part part, bool showCate, bool showLevel)
    {
        Hide();
        foreach (var skill in part.skillInfoList.skillInfos)
            if (skill.IsAffix()) sceneObject.AddPooled<PartAffixPanel>(prefabAffix)?.Init(skill, withAnim: true);
            else if (skill.IsNameTextVaild()) sceneObject.AddPooled<PartSkillIcon>(prefabSkillIcon)?.Show(part, skill, showCate, showLevel);
    }

    public void Hide() => sceneObject.FreeChildren();
}
