namespace Game;

/// <summary>A burst of speed for new units of a lane battle; it fades, and most of its kinds end with the first shot or cast.</summary>
public abstract class SpeedUpBuff : Buff
{
    /// <summary>The bonus holds for the first third of the time and then falls to nothing.</summary>
    private const float steepness = 1.5f;

    public int speed;

    /// <summary>Seconds left until the bonus has faded.</summary>
    public float time;

    /// <summary>How long it fades.</summary>
    protected abstract float fadeTime { get; }

    /// <summary>The speed that it adds at first.</summary>
    protected abstract float fullBonus { get; }

    protected virtual bool endsInFight => true;

    protected int moveSpeed => unitOn.engine.moveSpeed;

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Special);

    /// <summary>Whether the buff already drives a unit that is still entering the field.</summary>
    protected virtual bool actsBeforeStart => true;

    protected override void OnInit()
    {
        duration = fadeTime;
        time = fadeTime;
        if (actsBeforeStart) SetSpeed();
    }

    protected override void OnStart() => SetSpeed();

    protected override void OnUpdate()
    {
        SetSpeed();
        time -= Time.step;
    }

    protected override void OnCancel(BuffCancelReason reason) => Change(0);

    /// <summary>One that never started isn't cancelled either.</summary>
    protected override void OnFree() => Change(0);

    private void SetSpeed() => Change(Numbers.Truncate(fullBonus * Math.Clamp(time / fadeTime * steepness, 0, 1)));

    private void Change(int newSpeed)
    {
        unitOn.engine.moveSpeedBuffAddEvent += newSpeed - speed;
        speed = newSpeed;
    }

    public override void OnFire(Weapon weapon, bool sustained, bool startOrEnd)
    {
        if (endsInFight) unitOn.buffList.Cancel(this);
    }

    public override void OnSkillCast(Skill skill)
    {
        if (endsInFight && skill.mode == SkillMode.TriggerCast) unitOn.buffList.Cancel(this);
    }
}
