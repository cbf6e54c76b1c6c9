/*
 * Takes a skill from its table data through repeated lives. New runs first and binds it to unit,
 * part and table; Init then starts a life and Free ends it, and the pair can repeat. Delete undoes
 * what New has tied to the unit and its model. isFree marks the time between lives, and the hooks
 * of the class and of targetFinder are called along the way.
 */
namespace Game;

/// <content>A skill through the lives of its unit.</content>
public abstract partial class Skill
{
    public void New(SkillInfo skillInfo, Unit? unit, Part? part)
    {
        this.unit = unit;
        this.part = part;
        this.skillInfo = skillInfo;
        infoSkill = skillInfo.infoSkill!;
        name = skillInfo.name;
        level = skillInfo.level;
        star = skillInfo.star;
        genericLevel = skillInfo.genericLevel;
        // Reads infoSkill, so it has to follow the assignments above.
        ReloadCastDistance(unit);
        castRadius = infoSkill.target.castRadius;
        targetFinder = TargetFinders.ForSkill(infoSkill.target.finder, name);
        targetFinder?.OnNew(this);
        attr.Load(skillInfo, unit, detail: false);
        cooldown = attr.cooldown;
        duration = attr.duration;
        CreateEffects();
        // A named method, so that Delete can unsubscribe the same handler; a skill without a unit
        // hears no changes.
        if (unit != null) unit.buffList.onBuffChange += HearBuffChange;
        TableFields.Fill(this, attr);
        OnNew();
        // After OnNew, so that the table can override what the class set there.
        TakeFlags(infoSkill.generic);
        OnInit();
        targetFinder?.OnInit(this);
        BuildStates();
    }

    public void ReloadCastDistance(Unit? unit) =>
        castDistance = GlobalCore.GetAttackDistance(infoSkill.target.castDistance, infoSkill.target.castDistance2Flag, unit);

    private void HearBuffChange() => Run(static skill => skill.OnBuffChange(), nameof(OnBuffChange));

    /// <summary>The skill's table has the last word on what its class has chosen.</summary>
    private void TakeFlags(InfoSkill.Generic generic)
    {
        // Only the exact texts "true" and "false" override; "" or "True" keeps the value of the
        // class.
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
        target = null;
        targetFinder?.OnInit(this);
        Run(static skill => skill.OnInit(), nameof(OnInit));
        // A skill that is neither castable nor passive starts nothing here.
        if (isCastable) m_States.ResetCurState(SkillState.Ready);
        else if (mode == SkillMode.Passive) BeginPassive();
    }

    public void Free()
    {
        // Makes a second call harmless: the hooks run once per life.
        if (isFree) return;
        if (isCastable) m_States.TriggerEvent(cancelEvent);
        else EndPassive();
        // Stops the callbacks that UseCombin has tagged with this skill; those planned by After
        // carry no such tag and stay.
        Tweens.Kill(this);
        Run(static skill => skill.OnFree(), nameof(OnFree));
        targetFinder?.OnFree();
        isFree = true;
    }

    public void Delete()
    {
        // Otherwise the unit's buff list would keep the skill referenced and go on calling it.
        if (unit != null) unit.buffList.onBuffChange -= HearBuffChange;
        Run(static skill => skill.OnDelete(), nameof(OnDelete));
        // After OnDelete, so that the hook can still reach the effects by name.
        DeleteEffects();
        isFree = true;
        targetFinder?.OnDelete();
        targetFinder = null;
    }
}
