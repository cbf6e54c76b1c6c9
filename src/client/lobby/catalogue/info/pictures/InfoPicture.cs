namespace Game;

/// <summary>A widget that shows a picture for an entry of the catalogue; without one it hides its image and goes on listening.</summary>
public abstract class InfoPicture : InfoWidget
{
    /// <summary>Without one the image of its own object.</summary>
    [Authored] public Image? icon;

    protected static Sprite? unknown => IconCacheManager.CommonIcon("Unknown");

    public virtual void MC_Show(QX2GenericSource source) => ShowPicture(PictureOf(source));

    public static Sprite? CategoryIcon(string category) =>
        category == "" ? null : IconCacheManager.CommonIcon($"CategoryPositionIcon/{category}");

    protected abstract Sprite? PictureOf(QX2GenericSource source);

    protected void ShowPicture(Sprite? picture)
    {
        var image = icon.Living() ?? sceneObject.Get<Image>()!;
        image.sprite = picture;
        image.enabled = picture != null;
    }

    /// <param name="withLook">A ship looks as its owner's faction has it, if there is such a picture.</param>
    protected static Sprite? Portrait(QX2GenericSource source, bool withLook)
    {
        if (source.isAssembled) return IconCacheManager.GetIcon("GUI/PartIcon", PartDefine.GetIcon(source.genericName)) ?? unknown;
        if (source.type == GenericType.BaseSkill) return IconCacheManager.GetIcon("GUI/SkillIcon", source.name) ?? unknown;
        return (withLook ? LookOf(source) : null) ?? IconCacheManager.UnitIcon(source.name) ?? unknown;
    }

    private static Sprite? LookOf(QX2GenericSource source)
    {
        var look = DefineModelStyle.GetSpriteLook(Common.factions.GetValueOrDefault(source.player.faction)?.spriteLookStyle, source.name);
        return string.IsNullOrEmpty(look) ? null : IconCacheManager.GetIcon("GUI/UnitIcon", $"{source.name}-{look}");
    }
}
