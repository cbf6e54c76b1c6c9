/*
 * Sets up a passive volley skill with its fire points and a configurable first wait.
 */
namespace Game;

/// <summary>Throws a stone from each of its points.</summary>
public sealed class SkillStone() : VolleySkill("Stone1", SkillMode.Passive)
{
    [Param("randomTime")] public bool randomTime;
    [Param("delay")] public float delay = 3;

    protected override bool isRandom => randomTime;

    protected override void OnNew()
    {
        base.OnNew();
        // Uses PointsNamed directly, so unlike PointsInBattle it doesn't depend on a battle going
        // on.
        firePoints = PointsNamed(firePoint);
    }

    protected override void OnInit() => WarmUp(delay);
}
