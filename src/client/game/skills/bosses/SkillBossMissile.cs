namespace Game;

/// <summary>Two rows of missiles whose table also says when they begin, and whether they leave at random.</summary>
public sealed class SkillBossMissile : SkillBossGuideMissile
{
    [Param("randomTime")] public bool randomTime;
    [Param("delay")] public float delay = 3;

    protected override bool isRandom => randomTime;

    protected override void OnInit() => WarmUp(delay);
}
