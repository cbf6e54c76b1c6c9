namespace Game;

/// <summary>A player's base in a lane battle: three lane bases that share its hit points.</summary>
public partial class BaseHull : Component
{
    /// <summary>Told of the player whose base has fallen; without a listener the base waits with its end.</summary>
    public static Action<int>? onDestroyed;

    /// <summary>Where its end explodes.</summary>
    [Authored] public Collider? explodeRange;

    public int hp;
    public int curHp;
    public int playerId;
    public int faction;
    public readonly SimpleUnitBase[] unitBase = new SimpleUnitBase[3];
    public bool _destroyed;

    static BaseHull() => Engine.OnReset(() => onDestroyed = null);

    public virtual Unit midBase => GetBase(1);
    public virtual Part midBasePart => GetBasePart(1);
    public virtual Unit GetBase(int channel) => unitBase[channel];
    public virtual Part GetBasePart(int channel) => unitBase[channel].part;

    /// <summary>1 for the player at the lower end of the field, whose base faces upwards, else -1.</summary>
    private int forward => playerId == Const.PLAYERID_MAIN_PLAYER ? 1 : -1;

    private float heading => forward > 0 ? 0 : 180;

    public void Init(PlayerData player, string unitName, int level, int star, string turretName, int turretLevel, int turretStar)
    {
        playerId = player.playerId;
        faction = player.faction;
        sceneObject.position = new Vector3(QXConst.battleQXmoveChannelPosX[1], -forward * QXConst.battleQXBasePosY);
        sceneObject.angles = new Vector3(0, 0, heading);
        sceneObject.layer = LayerManager.GetLayer(playerId).unitLayer;
        for (var lane = 0; lane < unitBase.Length; lane++)
        {
            unitBase[lane] = (SimpleUnitBase)UnitManager.CreateSimpleUnitNoReg(player, unitName, level, star, UnitHideFlag.Normal);
            if (turretName != "") unitBase[lane].Init(this, player, turretName, turretLevel, turretStar, lane);
        }
        StartRoutine(Rise());
        hp = curHp = unitBase[0].hp;
        if (explodeRange != null) explodeRange.enabled = false;
    }

    public void LockTurretShield(bool locked, int missionId)
    {
        foreach (var lane in unitBase) lane.LockTurretShield(locked, missionId);
    }

    /// <summary>Blows it up without telling the battle.</summary>
    public void SetDestroy()
    {
        _destroyed = true;
        curHp = 0;
        Explode();
    }

    protected override void OnStep()
    {
        if (_destroyed || curHp > 0 || onDestroyed is null) return;
        _destroyed = true;
        onDestroyed(playerId);
        Explode();
    }
}
