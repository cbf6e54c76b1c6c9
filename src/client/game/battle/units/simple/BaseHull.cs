namespace Game;

/// <summary>A player's base in a lane battle: three lane bases that share its hit points.</summary>
public class BaseHull : Component
{
    /// <summary>How far behind its place a lane's base begins to rise, and how far beyond it goes before it settles.</summary>
    private const float riseFrom = 500;
    private const float overshoot = 30;

    private const int explosionCount = 5;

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

    private float baseLine => -forward * QXConst.battleQXBasePosY;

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

    /// <summary>The middle base rises first; each goes a little too far and settles.</summary>
    private IEnumerator<Wait> Rise()
    {
        for (var lane = 0; lane < unitBase.Length; lane++) Place(lane);
        Rise(1);
        yield return Wait.Seconds(0.5f);
        Rise(0);
        Rise(2);
        yield return Wait.Seconds(1.5f);
        Settle(1);
        yield return Wait.Seconds(0.5f);
        Settle(0);
        Settle(2);
    }

    private void Place(int lane)
    {
        var place = unitBase[lane].sceneObject;
        place.position = new Vector3(QXConst.battleQXmoveChannelPosX[lane], baseLine - forward * riseFrom);
        place.angles = new Vector3(0, 0, heading);
    }

    private void Rise(int lane) => Tweens.MoveY(unitBase[lane].sceneObject, baseLine + forward * overshoot, 2).Ease(Ease.OutQuad);

    private void Settle(int lane) => Tweens.MoveY(unitBase[lane].sceneObject, baseLine, 0.2f).Ease(Ease.InQuad);

    private void Explode()
    {
        for (var i = 0; i < explosionCount; i++) StartRoutine(Explode(i));
    }

    /// <summary>One of several explosions, each in its own strip of the base.</summary>
    private IEnumerator<Wait> Explode(int i)
    {
        yield return Wait.Seconds(EngineRandom.Range(0f, 0.5f));
        if (explodeRange == null) yield break;
        explodeRange.enabled = true;
        var (center, half) = (explodeRange.bounds.center, explodeRange.bounds.extents);
        var left = center.x - half.x;
        var strip = half.x * 2 / explosionCount;
        var x = EngineRandom.Range(left + strip * i, left + strip * (i + 1));
        var y = EngineRandom.Range(center.y - half.y, center.y + half.y);
        var size = i == explosionCount / 2 ? "VeryLarge" : "Large";
        EffectManager.CreateEffect("Explode", size, Common.factions[faction].style, new Vector3(x, y), null, null);
    }
}
