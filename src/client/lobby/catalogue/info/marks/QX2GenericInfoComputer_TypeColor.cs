/*
 * Hides the image for an empty entry and otherwise takes its colour from ColorOf, which a subclass
 * can override. Assembled units and bosses share the legendary colour, elites get the rare one and
 * other standard units the ordinary one.
 */
namespace Game;

/// <summary>Colours its image by how dangerous an opponent's entry is.</summary>
public class QX2GenericInfoComputer_TypeColor : InfoWidget
{
    protected const int rare = 3;
    protected const int legendary = 5;

    private static readonly Color ordinary = new(0.2784314f, 0.8509804f, 0.27058825f);

    public void MC_Show(QX2GenericSource source)
    {
        var image = sceneObject.Get<Image>()!;
        image.enabled = !source.isEmpty;
        if (!source.isEmpty && ColorOf(source) is { } color) image.color = color;
    }

    /// <summary>Null keeps the colour.</summary>
    protected virtual Color? ColorOf(QX2GenericSource source)
    {
        if (source.isAssembled) return Common.qualityColors[legendary];
        if (source.type != GenericType.Unit) return null;
        // Tested before elite, so a name that counts as both gets the boss's colour.
        if (QXUtils.IsBoss(source.name)) return Common.qualityColors[legendary];
        return QXUtils.IsElite(source.name) ? Common.qualityColors[rare] : ordinary;
    }
}
