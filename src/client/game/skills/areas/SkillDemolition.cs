namespace Game;

/// <summary>Makes its unit burst into an area attack when it dies.</summary>
public sealed class SkillDemolition : Skill
{
    protected override void OnNew()
    {
        mode = SkillMode.Passive;
        unit!.sceneObject.GetOrAdd<AOEHolder>().Init(this);
    }

    protected override void OnStartCast() { }
    protected override void OnEndCast() { }
}
