namespace Game;

/// <summary>Any particles, shown once, with the colour of the side as start colour if wanted.</summary>
public class OneTimePSEffect : PS2EffectOneOff
{
    [Authored] public bool useTeamColor = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        _psMain.loop = false;
    }

    protected override void Tint(Color color)
    {
        if (useTeamColor) _psMain.startColor = color.WithAlpha(_psMain.startColor.min.a);
    }
}
