namespace Game;

/// <summary>Overrides how effects look that are attached to a point.</summary>
public class EffectParams : Component
{
    [Authored] public bool useColor;
    [Authored] public Color color = Color.white;
    [Authored] public bool useScale;
    [Authored] public float sizeX = 1;
    [Authored] public float sizeY = 1;
    [Authored] public float sizeZ = 1;
    [Authored] public bool modelScaleIgnore;
}
