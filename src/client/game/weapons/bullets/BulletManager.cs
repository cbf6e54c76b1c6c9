namespace Game;

/// <summary>Makes all shots, beams and areas by the names of their tables, and keeps the free ones for reuse.</summary>
public partial class BulletManager : Component
{
    /// <summary>Carried by what never goes to the pool.</summary>
    private const int unpooled = -1;

    private static readonly Dictionary<(string, int), string> names = [];

    private BattlePool<IBullet> pool = null!;
    private SceneObject goList = null!;

    static BulletManager() => Engine.OnReset(() => manager = null);

    public static BulletManager? manager { get; private set; }

    /// <summary>The number of the battle; what carries another one is destroyed instead of reused.</summary>
    public int sceneCounter => pool.sceneCounter;

    /// <summary>Begins a scene; in each battle bullets of earlier ones no longer come back.</summary>
    public static void Init()
    {
        if (manager == null)
        {
            manager = new SceneObject(nameof(BulletManager)).Add<BulletManager>();
            manager.sceneObject.KeepAcrossScenes();
        }
        if (Common.isInBattle) manager.pool.BeginBattle();
    }

    protected override void OnCreate()
    {
        pool = new BattlePool<IBullet>(new SceneObject("Recycle", sceneObject), "BulletManager: a bullet was destroyed in the pool");
        goList = new SceneObject("List", sceneObject);
    }

    /// <summary>Ends a battle: takes back what still flies and destroys what is too old.</summary>
    public static void Clear()
    {
        if (manager == null) return;
        manager.pool.Clear(manager.goList, static bullet => bullet.isFree
            ? "BulletManager: an already free bullet found in goList!"
            : null);
    }

    /// <summary>Fires a bullet of the unit's faction; null when there is none of the name.</summary>
    public static IBullet? CreateBullet(string bulletName, Vector3 direction, Vector3 position, Unit fromUnit, AttackInfo attackInfo) =>
        Create(bulletName, direction, position, fromUnit, fromUnit.faction, fromUnit.playerId, attackInfo);

    /// <summary>Starts an area attack, for which the firing unit need not be of the faction.</summary>
    public static IBullet? CreateAOE(string bulletName, Vector3 position, AttackInfo attackInfo, Unit unit, int faction, int playerId) =>
        Create(bulletName, Vector3.zero, position, unit, faction, playerId, attackInfo);

    private static IBullet? Create(
        string bulletName, Vector3 direction, Vector3 position, Unit fromUnit, int faction, int playerId, AttackInfo attackInfo)
    {
        if (manager == null || string.IsNullOrEmpty(bulletName) || manager.Take(bulletName, faction) is not { } bullet) return null;
        var place = bullet.sceneObject;
        place.layer = LayerManager.GetLayer(fromUnit).flyerLayer;
        // Its trails and sparks begin where it is switched on.
        place.position = position;
        place.SetActive(true);
        bullet.model.Init();
        bullet.sceneCounter = manager.sceneCounter;
        bullet.OnInit(position, direction, fromUnit, playerId, attackInfo);
        bullet.model.PositionReset();
        return bullet;
    }

    public static void Free(IBullet? bullet)
    {
        if (!Alive(bullet)) return;
        if (manager == null) Destroy(bullet.sceneObject);
        else manager.pool.Put(bullet);
    }

    private IBullet? Take(string bulletName, int faction)
    {
        var name = NameOf(bulletName, faction);
        var bullet = pool.Take(name) ?? Make(bulletName, faction);
        bullet.Living()?.sceneObject.SetParent(goList, keepWorld: false);
        return bullet;
    }

    /// <summary>The name of free bullets, put together once.</summary>
    private static string NameOf(string bulletName, int faction)
    {
        if (names.TryGetValue((bulletName, faction), out var known)) return known;
        var name = $"{bulletName}.{Numbers.Text(faction)}";
        names[(bulletName, faction)] = name;
        return name;
    }
}
