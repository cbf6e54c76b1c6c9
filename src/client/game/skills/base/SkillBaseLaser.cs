/*
 * OnNew makes two rays once and parents them to the unit; OnStartCast runs Burn, which places them
 * anew and fires them in turn, attackCount times each. Without the first ray nothing burns, while
 * a missing second one is just skipped in Fire. OnDelete destroys both, since the skill made them.
 */
namespace Game;

/// <summary>Rays from behind the base that burn across a lane, one after another.</summary>
public class SkillBaseLaser() : BaseSkill(CastType.Click)
{
    private const float behind = 1000;
    private const float half = QXConst.battleQXmoveChannelHalfWidth;
    private const float firstPause = 0.35f;

    [Param("bullet")] protected string flyerTypeName = "RayLaser";
    [Attr("attackCount")] protected int attackCount;
    private AttackInfo attackInfo = new();
    private RayPierce? ray;
    private RayPierce? ray2;

    protected override void OnNew()
    {
        base.OnNew();
        attackInfo = SkillAttackInfoLoader.LoadAttackInfo(this);
        (ray, ray2) = (MakeRay(), MakeRay());
    }

    private RayPierce? MakeRay()
    {
        if (BulletManager.CreateUnmanaged(flyerTypeName, unit) is not { } made || made.Get<RayPierce>() is not { } found) return null;
        made.SetParent(unit!.sceneObject);
        (made.localPosition, made.localAngles) = (Vector3.zero, Vector3.zero);
        found.Init(unit);
        return found;
    }

    protected override void OnStartCast()
    {
        base.OnStartCast();
        if (ray != null) StartRoutine(Burn(QXBattle.gameMode == QXGameMode.Movie ? 0 : LaneX(castChannel)));
    }

    private IEnumerator<Wait> Burn(float laneX)
    {
        var pause = Spacing(attackCount);
        for (var i = 0; i < attackCount; i++)
        {
            var x = EngineRandom.Range(laneX - half, laneX + half);
            Fire(ray, x);
            // The two waits, 0.35 and 0.65 of the pause, add up to one whole Spacing, so each
            // round takes the same time.
            yield return Wait.Seconds(firstPause * pause);
            x += EngineRandom.Range(half / 2, half);
            // Past the right edge the ray comes in again at the left and so stays on the lane:
            // from 0.8 half right of the middle, a shift of 0.6 half gives 1.4, which wraps to
            // -0.6.
            Fire(ray2, x > laneX + half ? x - 2 * half : x);
            yield return Wait.Seconds((1 - firstPause) * pause);
        }
    }

    private void Fire(RayPierce? from, float x)
    {
        if (from == null) return;
        from.sceneObject.position = new Vector3(x, BehindBase(behind), -1);
        from.sceneObject.up = forward;
        from.Attack(attackInfo);
    }

    protected override void OnDelete()
    {
        base.OnDelete();
        foreach (var made in new[] { ray, ray2 })
            if (made != null) EngineObject.Destroy(made.sceneObject);
        (ray, ray2) = (null, null);
    }
}
