namespace Game;

/// <summary>The sprint of an assembled unit.</summary>
public sealed class BuffRangerModule : SprintBuff
{
    protected override bool showsFlames => unitOn.speed > 0;
}
