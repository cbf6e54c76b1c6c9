namespace Game;

/// <summary>Tools of attacks.</summary>
public static class AttackUtils
{
    /// <summary>Where to aim so that a bullet meets a moving unit.</summary>
    public static Vector3 ShootPointHit(SceneObject gun, Unit target, float bulletSpeed) => throw new NotImplementedException();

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
