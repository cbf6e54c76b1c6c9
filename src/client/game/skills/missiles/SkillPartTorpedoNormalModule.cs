/*
 * Fires its torpedoes evenly around the unit, the first along its heading; six leave 60 degrees
 * apart.
 */
namespace Game;

/// <summary>A ring of torpedoes.</summary>
public sealed class SkillPartTorpedoNormalModule() : ShootingSkill("Torpedo")
{
    [Attr("attackCount")] public int attackCount;

    protected override void OnInit() => WarmUp(3);
    protected override void OnStartCast() => FireRing(unit!.sceneObject.position, attackCount, unit.rotateZ);
}
