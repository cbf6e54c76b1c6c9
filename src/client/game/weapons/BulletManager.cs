namespace Game;

/// <summary>Makes all shots, beams and areas by the names of their tables, and keeps the free ones for reuse.</summary>
public class BulletManager : Component
{
    public static BulletManager? manager { get; private set; }

    /// <summary>The number of the battle; what carries another one is destroyed instead of reused.</summary>
    public int sceneCounter;

    public static void Init() => throw new NotImplementedException();
    public static void Clear() => throw new NotImplementedException();
    public static IBullet? CreateBullet(string bulletName, Vector3 direction, Vector3 position, Unit fromUnit, AttackInfo attackInfo) => throw new NotImplementedException();

    public static IBullet? CreateAOE(string bulletName, Vector3 position, AttackInfo attackInfo, Unit unit, int faction, int playerId) => throw new NotImplementedException();

    /// <summary>A bullet that belongs to its unit's model and is never pooled.</summary>
    public static SceneObject? CreateUnmanaged(string bulletName, Unit? unit) => throw new NotImplementedException();

    public static IBulletFix? CreateBulletFix(string bulletName, Unit? unit, SceneObject? parent) => throw new NotImplementedException();
    public static void Free(IBullet? bullet) => throw new NotImplementedException();
}
