namespace Game;

/// <summary>The picture of one of a unit's skills; a click explains it.</summary>
public abstract class UnitSkillIcon : InfoWidget
{
    [Authored] public Image imageIcon = null!;

    protected string skillInfoStr = "";

    public void Init(Unit unit, SkillInfo skillInfo)
    {
        imageIcon.sprite = skillInfo.GetIcon();
        skillInfoStr = skillInfo.IsNameTextVaild()
            ? Describe(skillInfo, showName: true)
            : AttributeValueFmt.Highlight3(KestLocalization.GetCore("Skill", "Unknown"))
                + $"\n{KestLocalization.GetCore("SkillDesc", "Unknown")}";
    }
}
