namespace Game;

/// <summary>Any particles, shown once, with the colour of the side as start colour if wanted.</summary>
public class OneTimePSEffect : PS2EffectOneOff
{
    [Authored] public bool useTeamColor = true;

    protected override float checkTime => 0;

    protected override void OnCreate()
    {
        base.OnCreate();
        _psMain.loop = false;
    }

    protected override void Tint(Color color)
    {
        if (useTeamColor) SetStartColor(color);
    }
}
