namespace Game;

/// <summary>Helps weapons and skills to aim ahead of a moving target, and to hit each unit only once.</summary>
public static class AttackUtils
{
    /// <summary>Where to aim so that a bullet meets a moving unit.</summary>
    public static Vector3 ShootPointHit(SceneObject gun, Unit target, float bulletSpeed) =>
        target.inMoving ? Meet(gun.position, target.position, target.velocity.normalized, target.speed, bulletSpeed) : target.position;

    /// <summary>Where a bullet meets something that flies on straight; its present place when they can't meet.</summary>
    internal static Vector3 Meet(Vector2 gun, Vector3 target, Vector2 heading, float speed, float bulletSpeed)
    {
        var toGun = gun - (Vector2)target;
        var distance = toGun.length;
        if (speed <= 0 || distance <= 0) return target;
        var ratio = bulletSpeed / speed;
        var along = 2 * Vector2.Dot(toGun, heading);
        var root = along * along - 4 * (1 - ratio * ratio) * distance * distance;
        // Written this way round it also holds for equal speeds.
        var way = 2 * distance * distance / (along + MathF.Sqrt(root));
        return way > 0 && float.IsFinite(way) ? target + (Vector3)(heading * way) : target;
    }

    /// <summary>Lets each unit be hit once by one sweep or explosion.</summary>
    public sealed class AttackRangeFilter
    {
        private readonly List<Unit> cache = new(64);

        public void Clear() => cache.Clear();
        public void ClearNull() => cache.RemoveAll(unit => unit == null);
        public void Add(Unit unit) => cache.Add(unit);

        /// <summary>True the first time.</summary>
        public bool Test(TargetPick targetPick) => Test(targetPick.ownUnit!);

        public bool Test(Unit unit)
        {
            if (cache.Contains(unit)) return false;
            cache.Add(unit);
            return true;
        }
    }
}
