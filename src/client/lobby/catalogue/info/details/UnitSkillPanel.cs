namespace Game;

/// <summary>The skills of a unit, as many as it has children with a <see cref="UnitSkillIcon"/>.</summary>
public abstract class UnitSkillPanel : InfoWidget
{
    public void Show(Unit? unit)
    {
        var part = unit is AssembleUnit assembled ? assembled.rootPart : unit.Living()?.sceneObject.Get<Part>();
        var skills = part.Living()?.skillInfoList.skillInfos ?? [];
        foreach (var (place, child) in sceneObject.children.Index())
        {
            child.SetActive(place < skills.Count);
            if (place < skills.Count) child.Get<UnitSkillIcon>()!.Init(unit!, skills[place]);
        }
    }
}
