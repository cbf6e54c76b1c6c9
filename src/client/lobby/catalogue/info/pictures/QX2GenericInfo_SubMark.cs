namespace Game;

/// <summary>The sign of the part that a ship plays in a battle.</summary>
public class QX2GenericInfo_SubMark : InfoPicture
{
    protected override Sprite? PictureOf(QX2GenericSource source) =>
        CategoryIcon(source.isEmpty ? "Error" : source.positionCategory);
}
