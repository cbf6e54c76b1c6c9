namespace Game;

/// <summary>The picture of what the player doesn't own yet.</summary>
public class QX2GenericInfo_IconLocked : InfoPicture
{
    protected override Sprite? PictureOf(QX2GenericSource source) =>
        source.isEmpty || source.isInFleet ? null : Portrait(source, withLook: false);
}
