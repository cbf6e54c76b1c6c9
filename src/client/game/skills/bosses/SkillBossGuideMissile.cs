/*
 * Finds two sets of points when it is created, and at each cast runs the volley of its base class
 * before it fires the second set through FireRow, with turn values of its own.
 */
namespace Game;

/// <summary>Two rows of missiles, one for each side of a boss.</summary>
public class SkillBossGuideMissile() : VolleySkill("Missile")
{
    [Param("firePoint2")] public string firePoint2 = "";
    private List<SceneObject> firePoints2 = [];

    protected override bool isRandom => false;

    protected override void OnNew()
    {
        base.OnNew();
        firePoints = PointsInBattle(firePoint);
        firePoints2 = PointsInBattle(firePoint2);
    }

    protected override void OnInit() => WarmUp(3);

    protected override void OnStartCast()
    {
        base.OnStartCast();
        FireRow(firePoints2, firstTurn: 0.8f, turnChange: 0.4f);
    }
}
