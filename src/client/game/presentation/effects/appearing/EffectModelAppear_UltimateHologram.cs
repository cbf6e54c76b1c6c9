/*
 * Swaps the material of each model sprite for one shared instance and drives two shader values on
 * it down to 0. Init must come first, since it builds that instance; Begin remembers the old
 * materials and starts the tweens, of which the delayed one hands over to End. Restore puts the
 * old materials back by index, so modelSprites must keep its order and length in between.
 */
namespace Game;

/// <summary>A ship appears as a hologram that becomes solid, in real time.</summary>
public class EffectModelAppear_UltimateHologram : EffectModelAppear
{
    private const string hologramFade = "_HologramFade";
    private const string halftoneFade = "_HalftoneFade";

    [Authored] public Material materialEffect = null!;
    [Authored] public Color hologramTint = new(0.3137255f, 1.662745f, 2.996078f);
    [Authored] public float shaderFading = 1;
    [Authored] public float halftoneFadePosX = 6;
    [Authored] public float halftoneFadePosY = 6;
    [Authored] public float halftoneFadeFading = 20;
    [Authored] public float halftoneFadeWidth = 4;
    [Authored] public float distortionOffsetX = 0.2f;

    private readonly List<Material?> modelSpriteMaterials = [];
    private Material materialInstance = null!;

    public override void Init(Color color, Model? model)
    {
        base.Init(color, model);
        // An instance of its own, so the values tweened here change neither the authored material
        // nor another ship's hologram.
        materialInstance = new Material(materialEffect);
        materialInstance.SetColor("_HologramTint", hologramTint);
        materialInstance.SetFloat("_HologramLineFrequency", 4000);
        materialInstance.SetFloat("_HologramDistortionOffset", distortionOffsetX);
        materialInstance.SetVector("_HalftonePosition", new Vector4(halftoneFadePosX, halftoneFadePosY, 0, 0));
        materialInstance.SetFloat("_HalftoneFadeWidth", halftoneFadeWidth);
        materialInstance.SetFloat("_HalftoneInvert", 1);
    }

    /// <summary>The dots close all the time; the hologram itself stays for two thirds of it.</summary>
    protected override void Begin(float seconds)
    {
        foreach (var sprite in modelSprites)
        {
            modelSpriteMaterials.Add(sprite.material);
            sprite.material = materialInstance;
        }
        materialInstance.SetFloat(hologramFade, shaderFading);
        materialInstance.SetFloat(halftoneFade, halftoneFadeFading);
        Tweens.Value(halftoneFadeFading, 0, seconds, value => materialInstance.SetFloat(halftoneFade, value)).Unscaled().Id(this);
        // With 3 seconds, this waits 2 and fades during the last 1, so it finishes together with
        // the dots and can end the whole effect.
        Tweens.Value(shaderFading, 0, seconds / 3, value => materialInstance.SetFloat(hologramFade, value))
            .Delay(seconds * 2 / 3).Unscaled().Id(this).OnDone(End);
    }

    protected override void Restore()
    {
        for (var i = 0; i < modelSpriteMaterials.Count; i++)
            if (modelSprites[i] != null) modelSprites[i].material = modelSpriteMaterials[i];
        // Emptied so that a second Restore changes nothing and the next Begin pairs index 0 with
        // the first sprite again.
        modelSpriteMaterials.Clear();
    }
}
