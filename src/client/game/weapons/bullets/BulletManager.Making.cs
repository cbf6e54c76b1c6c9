/*
 * Turns a table entry into a scene object with a model and a bullet component. The entry points
 * look up the InfoBullet and call Build, which finds the class, has CreateModel make the object,
 * adds the component, fills its fields from the table and runs the caller's start action. That
 * action holds what differs between pooled, unmanaged, fixed and scripted bullets. A failure in
 * these steps is logged and gives null, so callers must check the result.
 */
namespace Game;

/// <content>Builds bullets from their tables.</content>
public partial class BulletManager
{
    private const string tag = "Flyer";
    private static readonly Vector3 inFront = new(0, 0, -0.01f);

    /// <summary>A bullet that belongs to its unit's model and is never pooled; the caller puts it in its place.</summary>
    public static SceneObject? CreateUnmanaged(string bulletName, Unit? unit)
    {
        if (unit == null || FindInfo(bulletName) is not { } info) return null;
        var bullet = Build<IBullet>(info, unit.faction, "CreateUnmanaged", (bullet, model) =>
        {
            bullet.sceneCounter = unpooled;
            // Done here because these bullets don't pass through Create, which does it for pooled
            // ones.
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
            // Without a parent it hangs under the manager, so Init must have run before.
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
        // Unlike FindInfo, this gives null for an unknown name without logging it.
        if (InfoBullet.Get(bulletName) is not { } info) return null;
        // A controller name that yields a script class gets a BulletLua; others are looked up as
        // C# classes. Only OnNew runs here, since Create calls model.Init and OnInit on each use,
        // for new and reused bullets alike.
        return ScriptClass.Named(info.infoController.name) is { Length: > 0 } script
            ? MakeScripted(info, faction, script)
            : Build<IBullet>(info, faction, "Create", (bullet, model) => bullet.OnNew(model, info, faction));
    }

    private static BulletLua? MakeScripted(InfoBullet info, int faction, string clazz)
    {
        var made = Build<BulletLua>(info, typeof(BulletLua), faction, "Create", (bullet, model) =>
        {
            // Throwing leaves the cleanup to Build, which destroys the object and returns null.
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
        // The class is looked up first, so that an unknown one leaves no object in the scene.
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

        // Take asks the pool for this same text, so both have to go through NameOf or freed
        // bullets won't be found again.
        model.sceneObject.name = NameOf(info.name, faction);
        model.sceneObject.tag = tag;
        try
        {
            var bullet = (T)(object)model.sceneObject.Add(controller);
            // Must come before start, because OnNew already reads these fields, as RayPierce does
            // with its width.
            TableFields.Fill(bullet, info.param);
            start(bullet, model);
            return bullet;
        }
        catch (Exception error)
        {
            // Otherwise a half-built bullet would stay in the scene with nobody holding it.
            Destroy(model.sceneObject);
            KestLog.Info(
                $"BulletManager {way} new bullet fail : {info.name}:{info.infoController.name}\n{error.Message}\n{error.StackTrace}");
            return null;
        }
    }

    private static Model? CreateModel(InfoBullet info, int faction)
    {
        // A fixed model takes precedence over a style reference and looks the same for every art
        // style.
        var style = info.modelRef is { } fix
            ? new ModelStyle
            {
                infoModel = InfoModel.Get(fix.name),
                scale = fix.scale,
                skin = fix.skin,
                color = KestColor.HexStrToColor(fix.color)
            }
            : StyleOf(info.modelStyleRef, Common.factions[faction].style);
        // Checked before anything is instantiated, so there is nothing to clean up when the style,
        // its model or the prefab is missing.
        if (style?.infoModel?.infoBasic.prefabType.Living() is not { } template) return null;
        var model = SceneObject.Instantiate(template).GetOrAdd<Model>();
        // An alpha of 0 counts as no colour, and the main colour of the faction is used.
        var color = style.color.a > 0 ? style.color : Common.factions[faction].mainColor;
        model.New(style.infoModel, info.infoEffectList, color, faction, style.scale, style.skin);
        return model;
    }

    /// <summary>The look for an art style, with what the bullet changes of it.</summary>
    private static ModelStyle? StyleOf(InfoModelStyleRef? wanted, Style style)
    {
        if (wanted is null) return null;
        var look = DefineModelStyle.Get(style, wanted.name);
        // The mix goes into a new object, so the definition in look isn't changed. A scale of 0 or
        // less, or an empty skin or colour, keeps the definition's value: a wanted scale of 0 with
        // 1.5 in look gives 1.5.
        return new ModelStyle
        {
            infoModel = look.infoModel,
            scale = wanted.scale > 0 ? wanted.scale : look.scale,
            skin = wanted.skin != "" ? wanted.skin : look.skin,
            color = wanted.color != "" ? KestColor.HexStrToColor(wanted.color) : look.color,
        };
    }
}
