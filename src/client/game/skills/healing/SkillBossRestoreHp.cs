/*
 * Asks for a cast in each update while curHp is under 0.33 of hp, then advances the skill's
 * states; the cast gives BuffBossRestoreHp through a KeptBuff, and its end takes it back.
 */
namespace Game;

/// <summary>Lets a boss mend itself whenever its hull is below a third.</summary>
public sealed class SkillBossRestoreHp : Skill
{
    private const float low = 0.33f;

    private readonly KeptBuff _buff;

    public SkillBossRestoreHp() =>
        _buff = new KeptBuff(this, () => Buff.CreateAndAdd<BuffBossRestoreHp>(unit, this, "BossRestoreHp", BuffGetMode.SkillPassive));

    protected override void OnNew() => mode = SkillMode.TriggerCast;
    protected override void OnStartCast() => _buff.Give();
    protected override void OnEndCast() => _buff.TakeBack();

    public override void OnUpdate()
    {
        if (unit!.curHp < unit.hp * low) Cast();
        m_States.OnUpdate();
    }
}
