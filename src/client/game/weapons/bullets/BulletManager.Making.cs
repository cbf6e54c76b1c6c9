namespace Game;

/// <content>Builds bullets from their tables.</content>
public partial class BulletManager
{
    private const string tag = "Flyer";
    private static readonly Vector3 inFront = new(0, 0, -0.01f);

    /// <summary>A bullet that belongs to its unit's model and is never pooled; the caller puts it in its place.</summary>
    public static SceneObject? CreateUnmanaged(string bulletName, Unit? unit)
    {
        if (unit == null || Build<IBullet>(bulletName, unit.faction) is not { } made) return null;
        var (bullet, model, info) = made;
        bullet.sceneCounter = unpooled;
        if (!Start(model, info, () => bullet.OnNew(model, info, unit.faction))) return null;
        unit.model!.AddExtraObject(model.sceneObject);
        return model.sceneObject;
    }

    /// <summary>A beam or area that stays on its unit, at one of its points or without one.</summary>
    public static IBulletFix? CreateBulletFix(string bulletName, Unit? unit, SceneObject? parent)
    {
        if (unit == null || Build<IBulletFix>(bulletName, unit.faction) is not { } made) return null;
        var (bullet, model, info) = made;
        var place = model.sceneObject;
        place.SetParent(parent != null ? parent : manager!.sceneObject, keepWorld: false);
        (place.localPosition, place.localAngles) = (inFront, Vector3.zero);
        if (!Start(model, info, () => bullet.OnNew(model, info, unit))) return null;
        unit.model!.AddExtraObject(place);
        return bullet;
    }

    private static IBullet? Make(string bulletName, int faction)
    {
        if (Build<IBullet>(bulletName, faction) is not { } made) return null;
        var (bullet, model, info) = made;
        return Start(model, info, () => bullet.OnNew(model, info, faction)) ? bullet : null;
    }

    /// <summary>Makes the model of a bullet with the class that controls it.</summary>
    private static (T bullet, Model model, InfoBullet info)? Build<T>(string bulletName, int faction) where T : class
    {
        if (InfoBullet.Get(bulletName) is not { } info) return null;
        if (ClassRegistry<T>.Find(info.infoController.name) is not { } controller)
        {
            KestLog.Info($"BulletManager GetType fail : {info.name}:{info.infoController.name}");
            return null;
        }
        if (CreateModel(info, faction) is not { } model)
        {
            KestLog.Info($"BulletManager CreateModel fail : {info.name}");
            return null;
        }
        (model.sceneObject.name, model.sceneObject.tag) = (NameOf(bulletName, faction), tag);
        var bullet = model.sceneObject.Add(controller);
        TableFields.Fill(bullet, info.param);
        return ((T)(object)bullet, model, info);
    }

    private static bool Start(Model model, InfoBullet info, Action begin)
    {
        try
        {
            begin();
            return true;
        }
        catch (Exception error)
        {
            Destroy(model.sceneObject);
            KestLog.Info($"BulletManager Create new bullet fail : {info.name}:{info.infoController.name}\n{error.Message}\n{error.StackTrace}");
            return false;
        }
    }

    private static Model? CreateModel(InfoBullet info, int faction)
    {
        var style = info.modelRef is { } fix
            ? new ModelStyle { infoModel = InfoModel.Get(fix.name), scale = fix.scale, skin = fix.skin, color = KestColor.HexStrToColor(fix.color) }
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
