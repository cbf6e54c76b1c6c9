/*
 * Runs the whole life of a unit that is built from a model and a table record. New is called once
 * per object and Init for a life with a given player, name and level; Init loads the record and
 * ends in CalcValues, which Recalc repeats when level or techs change. OnStep watches the hit
 * points and starts the death, while Explode and the hull damage methods manage its effects.
 * Teleport and Jump share inTelport and orignScale to move the unit behind an animation. Units
 * with a hide flag other than Normal skip the frame logic, the skills and the creation of a
 * shield.
 */
namespace Game;

/// <summary>A unit made from one template and one table record: ships, craft, bases and turrets.</summary>
public class SimpleUnit : Unit
{
    /// <summary>A teleport takes so long to shrink the unit and to let it grow again, and leaves so much of its size.</summary>
    private const float scaleSeconds = 0.3f, shrunken = 0.1f;

    /// <summary>Seconds from the start of a teleport to the change of place.</summary>
    private const float jump = 0.5f;

    /// <summary>
    /// Set while the hull damage effect runs; StartHullDamage and StopHullDamage are the pair that
    /// owns it.
    /// </summary>
    public Effect? m_hullDamage;
    public Part part = null!;
    public Weapon? weapon;
    public ShieldGen? shieldGen;
    public Armor? armor;

    /// <summary>The pilot of its creator counts for it too.</summary>
    public bool additionalUseCreatorDriver;

    /// <summary>
    /// Stays set after the creator is destroyed. hasCreator tests the bare reference for that
    /// reason, and the unit manager's pool key depends on it.
    /// </summary>
    public Unit? _creator;
    public Model _model = null!;
    /// <summary>
    /// The state that Show applied last, which lets it skip a repeated call.
    /// </summary>
    public bool _unitHideFlag_shown;

    /// <summary>The explosion, which follows the unit until it is freed.</summary>
    public Effect? explodeEffect;

    public override int powerSupply
    {
        get => 0;
        set { }
    }

    public override Model model => _model;
    public Unit? creator => _creator;

    /// <summary>Another unit made it, even if that one is gone by now.</summary>
    public bool hasCreator => !ReferenceEquals(_creator, null);

    /// <summary>
    /// True for the same failed lookup that makes Init stop early.
    /// </summary>
    public override bool isError => SimpleUnitDefine.GetItem(unitName) is null;

    /// <summary>That of the player's own record, if the unit is one that he can own.</summary>
    public override int score =>
        QXUnitConfigDefine.Has(unitName) && playerId != Const.PLAYERID_NOREG && player.units?.Get(unitName) is { } own
        ? own.GetScore()
        : DataGenericUnit.GetScore_(unitName, level, part.star);

    /// <summary>Once, when the unit manager makes the object.</summary>
    public virtual void New(Model model)
    {
        // Must be set before Init, which hands the model to the part.
        _model = model;
        // One slot for each summary value, with _Count as the length. CalcSummaryAttr clears and
        // refills this array and doesn't make a new one.
        summaryAttr = new int[(int)UnitSummaryAttrType._Count];
    }

    public void Init(
        PlayerData player, string nameIn, int levelIn, int starIn, bool useAttackDistance2, UnitHideFlag unitHideFlag, Unit? creator,
        bool additionalUseCreatorDriver)
    {
        unitClass = UnitClass.Simple;
        this.player = player;
        unitName = nameIn;
        name = nameIn;
        this.useAttackDistance2 = useAttackDistance2;
        this.unitHideFlag = unitHideFlag;
        sceneObject.layer = LayerManager.LayerOf(this);
        _creator = creator;
        this.additionalUseCreatorDriver = additionalUseCreatorDriver;
        // GetOrAdd lets an object that comes back from the pool keep its components.
        part = sceneObject.GetOrAdd<Part>();
        part.model = _model;
        mainFrame = sceneObject.GetOrAdd<MainFrame>();
        // Without a record the method logs the name and leaves, so level, style and values aren't
        // set and the inherited Init() doesn't run.
        if (SimpleUnitDefine.GetItem(unitName) is not { } define)
        {
            EngineLog.Error("SimpleUnit GetUnitDoc fail: " + unitName);
            return;
        }
        LoadInfos(define);
        AddParts(define);
        part.LoadSimpleUnit(unitName, levelIn, starIn);
        style = Common.factions[faction].style;
        CalcValues();
        // The shield may only have come into being in CalcValues, so it can't be set up earlier.
        if (shield != null) shield.Init(this);
        Init();
    }

    private void LoadInfos(SimpleUnitDefine.Item define)
    {
        mainInfo.LoadInfoWithDefault(define.nodeMainFrame, this);
        shieldInfo.LoadInfo(define.nodeMainFrame);
        engineInfo.LoadInfo(define.nodeMainFrameEngine);
        // Runs after shieldInfo is loaded, since it adjusts what was read from the record.
        shieldInfo.AdjustInfoFromMainFrameModel(this);
    }

    private void AddParts(SimpleUnitDefine.Item define)
    {
        // Matches only a class name that isn't empty; a record without one leaves out the whole
        // weapon step.
        if (KestXmlUtils.ReadAttrStr(define.nodeWeapon, "class", "") is { Length: > 0 } weaponClass)
        {
            Destroy(sceneObject.Get<Weapon>());
            weapon = Weapon.Create(sceneObject, weaponClass);
            weapon.LoadWeaponInfoSimpleUnit(unitName, defenceType);
        }
        armor = define.nodeArmor is null ? null : sceneObject.GetOrAdd<Armor>();
        // Holds one armor or none, and is an empty array rather than null.
        armors = armor == null ? [] : [armor];
    }

    public override void Recalc()
    {
        // Leaves a unit without a record untouched, and so protects the lookup in CalcValues,
        // which expects a result.
        if (SimpleUnitDefine.GetItem(unitName) is null) return;
        // The lists and infos gather what skills and techs give; without clearing, a second run
        // would add to the first.
        skillList.Clear();
        buffList.Clear();
        shieldInfo.Clear();
        engineInfo.Clear();
        mainInfo.Clear();
        CalcValues();
    }

    /// <summary>
    /// The order carries the data: CalApplyChar fills the part's skills and sets genericLevel,
    /// CalcAttribute uses that level for the shield, and CalcShowOnlySkill edits the part's skill
    /// list before it goes into skillList at the end.
    /// </summary>
    private void CalcValues()
    {
        QXTechSkillFunc.Init(player, this, part);
        ChangeShieldGen(SimpleUnitDefine.GetItem(unitName)!);
        CalApplyChar();
        CalcAttribute();
        CalcShowOnlySkill();
        CalcSummaryAttr();
        if (unitHideFlag == UnitHideFlag.Normal) skillList.Add(this, part, part.skillInfoList);
    }

    private void ChangeShieldGen(SimpleUnitDefine.Item define)
    {
        if (HasShield(define))
        {
            shieldGen = sceneObject.GetOrAdd<ShieldGen>();
            return;
        }
        // Removed at once and not later, so that the message sent by CalcAttribute finds no
        // generator that no longer counts.
        DestroyNow(shieldGen);
        shieldGen = null;
    }

    /// <summary>A tech gives heavy ships a shield that have none by themselves.</summary>
    private bool HasShield(SimpleUnitDefine.Item define)
    {
        // Asked first, so disableShield has no effect on a unit whose record has a shield; it only
        // keeps the tech from giving one.
        if (define.hasShield) return true;
        if (define.disableShield || playerId == Const.PLAYERID_NOREG || defenceType != DefenceType.Heavy) return false;
        // A player without talent techs gives null, and null > 0 is false.
        return player.talentTech?.GetTech(QXTalentTechType.HeavyShield) > 0;
    }

    private void CalApplyChar()
    {
        // Drops what others gave before it is applied again, so that repeated runs don't pile up.
        part.charList.ClearOthers();
        part.ApplyGlobalCharSimpleUnit(this, _creator, additionalUseCreatorDriver);
        part.skillInfoList.LoadChar(part);
        part.ApplyCommonChar();
        level = part.level;
        star = part.star;
        genericLevel = part.genericLevel;
    }

    private void CalcAttribute()
    {
        // Goes out before the infos are applied, so that what the components add is part of the
        // result.
        sceneObject.Send("MC_CalAttributeAtUnit");
        mainInfo.Apply(this);
        engineInfo.Apply(this);
        // Made at most once while the unit holds one: a later run finds it and only applies new
        // values.
        if (shieldInfo.shieldEnable && shield == null && unitHideFlag == UnitHideFlag.Normal) shield = Shield.CreateShield();
        shieldInfo.Apply(shield, this, genericLevel);
        // Hit points start full after each run, so a Recalc in battle also undoes damage.
        curHp = hp;
    }

    /// <summary>Lists what players should know as if it were a skill.</summary>
    private void CalcShowOnlySkill()
    {
        // Gives false without a weapon and also for a weapon without attack info.
        List("DefencePenetration", weapon != null && weapon.attackInfo is { defencePenetration: > 0 });
        List("Shield", shieldInfo.shieldEnable);

        void List(string skill, bool has)
        {
            // Either branch brings the entry in line with the present state, whatever an earlier
            // run left.
            if (has) part.skillInfoList.AddForShow(skill, part, "");
            else part.skillInfoList.Delete(skill);
        }
    }

    private void CalcSummaryAttr()
    {
        // Slots without a source, such as those of a missing weapon, then read 0.
        Array.Clear(summaryAttr);
        if (weapon != null)
        {
            summaryAttr[(int)UnitSummaryAttrType.Dps] = weapon.dps;
            summaryAttr[(int)UnitSummaryAttrType.Dph] = weapon.dph;
        }
        if (armor != null)
        {
            summaryAttr[(int)UnitSummaryAttrType.Armor] = armor.armor;
            summaryAttr[(int)UnitSummaryAttrType.ArmorHp] = armor.armorHp;
            summaryAttr[(int)UnitSummaryAttrType.ArmorRps] = armor.armorRps;
        }
        SummarizeHull();
    }

    public override void SetLevel(int level, int star, bool recalc)
    {
        // A unit that Init hasn't reached yet has no part, and the call is ignored.
        if (part == null) return;
        (part.levelBase, part.star) = (level, star);
        // Without it the unit's own level and star keep their old values until the next
        // calculation copies them from the part.
        if (recalc) Recalc();
    }

    public override void SetUseAttackDistance2(bool useAttackDistance2, bool recalc)
    {
        this.useAttackDistance2 = useAttackDistance2;
        if (!recalc) return;
        // Reloads only the distances instead of running Recalc, so the hit points and the other
        // values stay as they are.
        if (weapon != null) weapon.ReloadAttackDistance(this);
        skillList.ReloadCastDistance(this);
    }

    /// <summary>Turns its hull to where it aims.</summary>
    public override void AimTo(Vector3 dir)
    {
        FaceTo(dir);
        base.AimTo(dir);
    }

    public void UnitHideFlag_Show(Camera? camera) => Show(true);
    public void UnitHideFlag_Hide() => Show(false);

    private void Show(bool show)
    {
        // Works only for units flagged Hide. As the flag starts out false, a first call to hide
        // does nothing.
        if (unitHideFlag != UnitHideFlag.Hide || _unitHideFlag_shown == show) return;
        _unitHideFlag_shown = show;
        LayerManager.SetLayer(mainFrame!.sceneObject, show ? 0 : LayerManager.HIDDEN_LAYER);
        model.EnableEffect(show);
        if (show) mainFrame.flameCtrl.EditMode_Show();
        else mainFrame.flameCtrl.EditMode_Hide();
    }

    protected override void OnStep()
    {
        // A paused or hidden unit does nothing in the frame, not even die.
        if (KestGlobal.pause || unitHideFlag != UnitHideFlag.Normal) return;
        if (explodeEffect != null) explodeEffect.sceneObject.position = position;
        // Valid is asked first, so a unit that isn't in that state is not sent to its death here.
        if (isValid && curHp < 1) Die();
        base.OnStep();
    }

    public override void StartHullDamage()
    {
        // Makes an effect only if none is there, so callers may repeat the call while the damage
        // lasts.
        if (m_hullDamage == null)
            m_hullDamage = EffectManager.CreateEffect("HullDamage", "", style, position, model.effectTempNode, model.color, null);
    }

    public override void StopHullDamage()
    {
        if (m_hullDamage != null) m_hullDamage.Free();
        m_hullDamage = null;
    }

    protected override void Explode()
    {
        // Takes the model's own explosion if it has one. The fallback depends on size, where very
        // large units choose at random between two forms.
        explodeEffect = model.UseEffect(nameof(Explode), "", null);
        if (explodeEffect != null) return;
        var size = unitSize == UnitSize.VeryLarge && EngineRandom.Range(0, 3) != 0 ? "VeryLargeSimple" : unitSizeName;
        explodeEffect = EffectManager.CreateEffect(nameof(Explode), size, style, position, null, sceneObject);
    }

    protected override void LetEffectsGo()
    {
        // The damage effect is freed, while the explosion is merely let go: OnStep stops moving
        // it, and it isn't freed here.
        StopHullDamage();
        explodeEffect = null;
    }

    /// <summary>Shrinks, jumps and grows again; meanwhile it takes no commands.</summary>
    public override void Teleport(Vector3 position, Vector3 face)
    {
        if (inTelport) return;
        // The orders to halt are given before inTelport is set, because commands aren't taken
        // after that.
        MoveTo(default);
        FaceTo(default);
        Fire(FireControl.Release);
        AimTo(default);
        AimTarget(null);
        inTelport = true;
        mainFrame!.StartTeleport();
        EffectManager.CreateEffect("Teleport", "From", style, KestMath.Z(this.position, 2), null, null);
        EffectManager.CreateEffect("Teleport", "To", style, KestMath.Z(position, 2), null, null);
        StartRoutine(Jump(position, face));
        // Jump reads this only after its wait, so it is set in time although the routine has
        // already been started.
        orignScale = sceneObject.localScale;
        // Waits 0.3 seconds and then shrinks towards a tenth, for example from 2 to 0.2, until
        // Jump stops it at 0.5 seconds.
        Tweens.Scale(sceneObject, orignScale.x * shrunken, scaleSeconds).Ease(Ease.Linear).Delay(scaleSeconds);
    }

    private IEnumerator<Wait> Jump(Vector3 to, Vector3 face)
    {
        yield return Wait.Seconds(jump);
        // Ends the shrinking, which would otherwise go on for another 0.1 seconds against the
        // growth started next.
        Tweens.Kill(sceneObject);
        // Grows back to the stored size. Commands are free again when this ends, 0.8 seconds after
        // the start, and not at the change of place.
        Tweens.Scale(sceneObject, orignScale.x, scaleSeconds).Ease(Ease.Linear).OnDone(() => inTelport = false);
        position = to;
        rotateZ = KestDir2D.DirToAngle(face);
        mainFrame!.EndTeleport(to, face);
    }
}
