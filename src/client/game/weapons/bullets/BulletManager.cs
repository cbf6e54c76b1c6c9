namespace Game;

/// <summary>Makes all shots, beams and areas by the names of their tables, and keeps the free ones for reuse.</summary>
public class BulletManager : Component
{
    /// <summary>Carried by what never goes to the pool.</summary>
    private const int unpooled = -1;

    private const string tag = "Flyer";

    private static readonly Dictionary<(string, int), string> names = [];
    private static readonly Vector3 inFront = new(0, 0, -0.01f);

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

    /// <summary>A bullet that belongs to its unit's model and is never pooled; the caller puts it in its place.</summary>
    public static SceneObject? CreateUnmanaged(string bulletName, Unit? unit)
    {
        if (unit == null || FindInfo(bulletName) is not { } info) return null;
        var bullet = Build<IBullet>(info, unit.faction, "CreateUnmanaged", (bullet, model) =>
        {
            bullet.sceneCounter = unpooled;
            model.Init();
            bullet.OnNew(model, info, unit.faction);
            unit.model!.AddExtraObject(model.sceneObject);
        });
        return bullet.Living()?.sceneObject;
    }

    /// <summary>A beam or area that stays on its unit, at one of its points or without one.</summary>
    public static IBulletFix? CreateBulletFix(string bulletName, Unit? unit, SceneObject? parent)
    {
        if (unit == null || FindInfo(bulletName) is not { } info) return null;
        return Build<IBulletFix>(info, unit.faction, "Create", (bullet, model) =>
        {
            var place = model.sceneObject;
            place.SetParent(parent != null ? parent : manager!.sceneObject, keepWorld: false);
            (place.localPosition, place.localAngles) = (inFront, Vector3.zero);
            model.Init();
            bullet.OnNew(model, info, unit);
            unit.model!.AddExtraObject(place);
        });
    }

    private static InfoBullet? FindInfo(string bulletName)
    {
        var info = InfoBullet.Get(bulletName);
        if (info is null) KestLog.Info("BulletManager infoBullet.Get fail : " + bulletName);
        return info;
    }

    private static IBullet? Make(string bulletName, int faction)
    {
        if (InfoBullet.Get(bulletName) is not { } info) return null;
        return ScriptClass.Named(info.infoController.name) is { Length: > 0 } script
            ? MakeScripted(info, faction, script)
            : Build<IBullet>(info, faction, "Create", (bullet, model) => bullet.OnNew(model, info, faction));
    }

    private static BulletLua? MakeScripted(InfoBullet info, int faction, string clazz)
    {
        var made = Build<BulletLua>(info, typeof(BulletLua), faction, "Create", (bullet, model) =>
        {
            if (!bullet.LuaAwake(clazz)) throw new KeyNotFoundException($"the scripts have no class {clazz}");
            bullet.OnNew(model, info, faction);
        });
        if (made == null) KestLog.Error("BulletManager: Create lua bullet controller fail: " + info.infoController.name);
        return made;
    }

    /// <summary>Makes the model of a bullet with the class that its table names, and lets the caller start the two.</summary>
    /// <param name="way">How the log calls this way to make one.</param>
    private static T? Build<T>(InfoBullet info, int faction, string way, Action<T, Model> start) where T : class
    {
        if (ClassRegistry<T>.Find(info.infoController.name) is { } controller) return Build(info, controller, faction, way, start);
        KestLog.Info($"BulletManager GetType fail : {info.name}:{info.infoController.name}");
        return null;
    }

    private static T? Build<T>(InfoBullet info, Type controller, int faction, string way, Action<T, Model> start) where T : class
    {
        if (CreateModel(info, faction) is not { } model)
        {
            KestLog.Info($"BulletManager CreateModel fail : {info.name}");
            return null;
        }

        model.sceneObject.name = NameOf(info.name, faction);
        model.sceneObject.tag = tag;
        try
        {
            var bullet = (T)(object)model.sceneObject.Add(controller);
            TableFields.Fill(bullet, info.param);
            start(bullet, model);
            return bullet;
        }
        catch (Exception error)
        {
            Destroy(model.sceneObject);
            KestLog.Info(
                $"BulletManager {way} new bullet fail : {info.name}:{info.infoController.name}\n{error.Message}\n{error.StackTrace}");
            return null;
        }
    }

    private static Model? CreateModel(InfoBullet info, int faction)
    {
        var style = info.modelRef is { } fix
            ? new ModelStyle
            {
                infoModel = InfoModel.Get(fix.name),
                scale = fix.scale,
                skin = fix.skin,
                color = KestColor.HexStrToColor(fix.color)
            }
            : StyleOf(info.modelStyleRef, Common.factions[faction].style);
        if (style?.infoModel?.infoBasic.prefabType.Living() is not { } template) return null;
        var model = SceneObject.Instantiate(template).GetOrAdd<Model>();
        var color = style.color.a > 0 ? style.color : Common.factions[faction].mainColor;
        model.New(style.infoModel, info.infoEffectList, color, faction, style.scale, style.skin);
        return model;
    }

    /// <summary>The look for an art style, with what the bullet changes of it.</summary>
    private static ModelStyle? StyleOf(InfoModelStyleRef? wanted, Style style)
    {
        if (wanted is null) return null;
        var look = DefineModelStyle.Get(style, wanted.name);
        return new ModelStyle
        {
            infoModel = look.infoModel,
            scale = wanted.scale > 0 ? wanted.scale : look.scale,
            skin = wanted.skin != "" ? wanted.skin : look.skin,
            color = wanted.color != "" ? KestColor.HexStrToColor(wanted.color) : look.color,
        };
    }
}
