namespace Game;

/// <summary>Particles that are shown once, in the colour of the side if wanted.</summary>
public class OneTimePS2Effect : PS2EffectOneOff
{
    [Authored] public bool useFactionColor = true;

    protected override void Tint(Color color)
    {
        if (!useFactionColor) return;
        foreach (var part in _setColors)
            if (part is PSColor) part.SetColor(color);
    }
}
