namespace Game;

/// <summary>Base of skills that do nothing but keep one buff on their own unit.</summary>
public abstract class BuffKeepingSkill : Skill
{
    private readonly KeptBuff buff;

    protected BuffKeepingSkill() => buff = new KeptBuff(this, GiveBuff);

    protected abstract Buff? GiveBuff();

    protected override void OnNew() => mode = SkillMode.Passive;
    protected override void OnInit() => buff.Reset();
    protected override void OnStartCast() => buff.Give();
    protected override void OnEndCast() => buff.TakeBack();

    protected override bool OnCasting()
    {
        buff.Keep();
        return base.OnCasting();
    }
}
