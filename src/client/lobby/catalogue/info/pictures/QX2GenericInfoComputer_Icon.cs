namespace Game;

/// <summary>The picture of an opponent's entry.</summary>
public class QX2GenericInfoComputer_Icon : InfoPicture
{
    protected override Sprite? PictureOf(QX2GenericSource source) =>
        source.isEmpty ? IconCacheManager.CommonIcon("None") : Portrait(source, withLook: true);
}
