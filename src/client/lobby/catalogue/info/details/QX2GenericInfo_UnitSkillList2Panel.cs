namespace Game;

/// <summary>The skills of a standard unit, written out as those of a part are.</summary>
public class QX2GenericInfo_UnitSkillList2Panel : InfoWidget
{
    [Authored] public PartSkillListPanel panelSkillList = null!;
    [Authored] public bool showCate = true;
    [Authored] public bool showLevel = true;

    public void MC_Show(QX2GenericSource source)
    {
        if (source.isSimple && source.unit is SimpleUnit unit) panelSkillList.Show(unit.part, showCate, showLevel);
        else panelSkillList.Hide();
    }
}
