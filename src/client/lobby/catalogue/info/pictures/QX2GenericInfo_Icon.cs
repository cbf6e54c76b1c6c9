namespace Game;

/// <summary>The picture of what the player owns.</summary>
public class QX2GenericInfo_Icon : InfoPicture
{
    protected override Sprite? PictureOf(QX2GenericSource source) =>
        source.isEmpty ? CommonIcon("None") : source.isInFleet ? Portrait(source, withLook: true) : null;
}
