/*
 * Explodes an assembled unit in an effect chosen by its size, and on deletion destroys its root
 * part's object too.
 */
namespace Game;

public abstract partial class AssembleUnit
{
    protected override void Explode() =>
        EffectManager.CreateEffect(nameof(Explode), $"{unitSize}", style, position, null, sceneObject);

    public override void Delete()
    {
        base.Delete();
        if (rootPart != null) Destroy(rootPart.sceneObject);
        rootPart = null;
    }
}
