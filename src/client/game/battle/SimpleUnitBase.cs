namespace Game;

/// <summary>The base on one lane; its hit points are those of the hull that it belongs to.</summary>
public class SimpleUnitBase : SimpleUnit
{
    public SimpleUnitTurret? turret;
    public BaseHull baseHull = null!;
    public Collider? regionCollider;

    /// <summary>The last lock that it was told.</summary>
    public bool _isLock = true;

    public bool destroyed => baseHull.curHp < 1;

    public virtual void Init(BaseHull baseHull, PlayerData player, string turretName, int level, int star, int channel) => throw new NotImplementedException();
    public void LockTurretShield(bool isLock, int missionId) => throw new NotImplementedException();
}
