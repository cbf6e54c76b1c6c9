namespace Game;

public abstract partial class Skill
{
    public void New(SkillInfo skillInfo, Unit? unit, Part? part)
    {
        (this.unit, this.part, this.skillInfo, infoSkill) = (unit, part, skillInfo, skillInfo.infoSkill!);
        (name, level, star, genericLevel) = (skillInfo.name, skillInfo.level, skillInfo.star, skillInfo.genericLevel);
        ReloadCastDistance(unit);
        castRadius = infoSkill.target.castRadius;
        targetFinder = CreateTargetFinder();
        targetFinder?.OnNew(this);
        attr.Load(skillInfo, unit);
        (cooldown, duration) = (attr.cooldown, attr.duration);
        CreateEffects();
        if (unit != null) unit.buffList.onBuffChange += OnBuffChange;
        TableFields.Fill(this, attr);
        OnNew();
        TakeFlags(infoSkill.generic);
        OnInit();
        targetFinder?.OnInit(this);
        BuildStates();
    }

    public void ReloadCastDistance(Unit? unit) =>
        castDistance = GlobalCore.GetAttackDistance(infoSkill.target.castDistance, infoSkill.target.castDistance2Flag, unit);

    private ISkillTargetFinder? CreateTargetFinder()
    {
        if (infoSkill.target.finder == "") return null;
        try
        {
            return ClassRegistry<ISkillTargetFinder>.Create(infoSkill.target.finder);
        }
        catch (Exception error)
        {
            EngineLog.Error($"Create SkillTargetFinder : {name}:{infoSkill.target.finder}:{error.Message}");
            return null;
        }
    }

    /// <summary>The skill's table has the last word on what its class has chosen.</summary>
    private void TakeFlags(InfoSkill.Generic generic)
    {
        cancelable = Flag(generic.cancelable, cancelable);
        special = Flag(generic.special, special);
        forbidAvoid = Flag(generic.forbidAvoid, forbidAvoid);
        if (generic.exclusive != "") exclusive = generic.exclusive;
        if (generic.mode != SkillMode._Unknown) mode = generic.mode;
    }

    private static bool Flag(string text, bool own) => text switch
    {
        "true" => true,
        "false" => false,
        _ => own,
    };

    /// <summary>Makes it ready for a new life of its unit.</summary>
    public void Init()
    {
        isFree = false;
        targetFinder?.OnInit(this);
        Run(OnInit, nameof(OnInit));
        if (isCastable) m_States.ResetCurState(SkillState.Ready);
        else if (mode == SkillMode.Passive) BeginPassive();
    }

    public void Free()
    {
        if (isFree) return;
        if (isCastable) m_States.TriggerEvent(cancelEvent);
        else EndPassive();
        Tweens.Kill(this);
        Run(OnFree, nameof(OnFree));
        targetFinder?.OnFree();
        isFree = true;
    }

    public void Delete()
    {
        if (unit != null) unit.buffList.onBuffChange -= OnBuffChange;
        Run(OnDelete, nameof(OnDelete));
        isFree = true;
        targetFinder?.OnDelete();
        targetFinder = null;
    }
}
