/*
 * Runs three endless routines side by side, each of which waits between half a second and two
 * seconds and then has BulletManager create one area blast at a random point around the unit, in
 * the unit's own name.
 */
namespace Game;

/// <summary>A base under fire: blasts burst all over its unit, without end.</summary>
public sealed class QXHome : Component
{
    private const int blastsAtOnce = 3;
    private static readonly Vector3 middle = new(0, 100);

    protected override void OnStart()
    {
        var unit = sceneObject.Get<Unit>()!;
        var radius = sceneObject.Get<CircleCollider>()!.radius;
        for (var i = 0; i < blastsAtOnce; i++) StartRoutine(Blasting(unit, radius));
    }

    private IEnumerator<Wait> Blasting(Unit unit, float radius)
    {
        while (true)
        {
            yield return Wait.Seconds(LookRandom.Range(0.5f, 2));
            var place = QXUtils.Z0(sceneObject.position + InUnitSphere() * radius + middle);
            var blast = new AttackInfo { aoeRadius = LookRandom.Range(175, 225) };
            BulletManager.CreateAOE("AOE", place, blast, unit, unit.faction, unit.playerId);
        }
    }

    /// <summary>
    /// Draws from a cube and redraws whatever lies outside the ball, which spreads the points
    /// evenly: (0.9, 0.9, 0) has a squared length of 1.62 and is thrown away.
    /// </summary>
    private static Vector3 InUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(LookRandom.Range(-1f, 1), LookRandom.Range(-1f, 1), LookRandom.Range(-1f, 1));
            if (point.lengthSquared <= 1) return point;
        }
    }
}
