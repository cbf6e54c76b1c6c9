/*
 * Explodes a simple unit with its model's own effect if there is one, else with a general effect
 * by size.
 */
namespace Game;

public partial class SimpleUnit
{
    protected override void Explode()
    {
        explodeEffect = model.UseEffect(nameof(Explode), "", null);
        if (explodeEffect != null) return;
        // A very large unit gets the simpler explosion unless the roll is 0.
        var size = unitSize == UnitSize.VeryLarge && EngineRandom.Range(0, 3) != 0 ? "VeryLargeSimple" : $"{unitSize}";
        explodeEffect = EffectManager.CreateEffect(nameof(Explode), size, style, position, null, sceneObject);
    }

    public override void Free()
    {
        base.Free();
        explodeEffect = null;
    }
}
