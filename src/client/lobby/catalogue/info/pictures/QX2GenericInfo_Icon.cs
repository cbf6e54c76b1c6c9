namespace Game;

/// <summary>The picture of what the player owns.</summary>
public class QX2GenericInfo_Icon : InfoPicture
{
    protected override Sprite? PictureOf(QX2GenericSource source)
    {
        if (source.isEmpty) return IconCacheManager.CommonIcon("None");
        return source.isInFleet ? Portrait(source, withLook: true) : null;
    }
}
