namespace Game;

/// <summary>A player's base in a lane battle: three lane bases that share its hit points.</summary>
public class BaseHull : Component
{
    /// <summary>Where its end explodes.</summary>
    [Authored] public Collider? explodeRange;

    public int hp;
    public int curHp;
    public int playerId;
    public int faction;
    public readonly SimpleUnitBase[] unitBase = new SimpleUnitBase[3];
    public bool _destroyed;

    public virtual Unit midBase => GetBase(1);
    public virtual Part midBasePart => GetBasePart(1);
    public virtual Unit GetBase(int channel) => unitBase[channel];
    public virtual Part GetBasePart(int channel) => unitBase[channel].part;

    public void Init(PlayerData player, string unitName, int level, int star, string turretName, int turretLevel, int turretStar) => throw new NotImplementedException();
    public void LockTurretShield(bool locked, int missionId) => throw new NotImplementedException();

    /// <summary>Blows it up without telling the battle.</summary>
    public void SetDestroy() => throw new NotImplementedException();
}
