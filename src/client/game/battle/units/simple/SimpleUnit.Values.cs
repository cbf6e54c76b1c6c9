/*
 * Computes a simple unit's values from its table record, its level, its creator and the player's
 * techs. Init stores the identity, loads the record's infos, adds weapon and armor and then runs
 * CalcValues. Recalc clears what the last run gave and runs CalcValues again, without reading the
 * record's infos or making the weapon anew. The steps of CalcValues build on one another through
 * part, shieldInfo and the unit's own fields, so their order matters.
 */
namespace Game;

/// <content>Its values, from its definition, its level and what others give to it.</content>
public partial class SimpleUnit
{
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
        part = sceneObject.GetOrAdd<Part>();
        part.model = _model;
        mainFrame = sceneObject.GetOrAdd<MainFrame>();
        // An unknown name ends the set-up here: the unit keeps its identity, part and main frame
        // but gets no values, and the inherited Init() isn't run.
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
        // Comes after CalcValues, which may have just created the shield.
        if (shield != null) shield.Init(this);
        Init();
    }

    private void LoadInfos(SimpleUnitDefine.Item define)
    {
        mainInfo.LoadInfoWithDefault(define.nodeMainFrame, this);
        shieldInfo.LoadInfo(define.nodeMainFrame);
        engineInfo.LoadInfo(define.nodeMainFrameEngine);
        shieldInfo.AdjustInfoFromMainFrameModel(this);
    }

    private void AddParts(SimpleUnitDefine.Item define)
    {
        if (KestXmlUtils.ReadAttrStr(define.nodeWeapon, "class", "") is { Length: > 0 } weaponClass)
        {
            // Removes the weapon component that the object may already carry before the new one is
            // made.
            Destroy(sceneObject.Get<Weapon>());
            weapon = Weapon.Create(sceneObject, weaponClass);
            weapon.LoadWeaponInfoSimpleUnit(unitName, defenceType);
        }
        armor = define.nodeArmor is null ? null : sceneObject.GetOrAdd<Armor>();
        armors = armor == null ? [] : [armor];
    }

    public override void Recalc()
    {
        // Also makes sure that the record which CalcValues takes for granted is there.
        if (SimpleUnitDefine.GetItem(unitName) is null) return;
        // CalcValues adds to these again, so old entries have to go first.
        skillList.Clear();
        buffList.Clear();
        shieldInfo.Clear();
        engineInfo.Clear();
        mainInfo.Clear();
        CalcValues();
    }

    private void CalcValues()
    {
        QXTechSkillFunc.Init(player, this, part);
        ChangeShieldGen(SimpleUnitDefine.GetItem(unitName)!);
        CalApplyChar();
        // Needs the level and genericLevel that CalApplyChar has just taken from the part.
        CalcAttribute();
        CalcShowOnlySkill();
        CalcSummaryAttr();
        // Comes last, so that the list includes the entries that CalcShowOnlySkill added or took
        // away. Hidden units get no skills.
        if (unitHideFlag == UnitHideFlag.Normal) skillList.Add(this, part, part.skillInfoList);
    }

    private void ChangeShieldGen(SimpleUnitDefine.Item define)
    {
        if (HasShield(define))
        {
            shieldGen = sceneObject.GetOrAdd<ShieldGen>();
            return;
        }
        // Gone at once, before CalcAttribute sends its message to the object's components.
        DestroyNow(shieldGen);
        shieldGen = null;
    }

    /// <summary>A tech gives heavy ships a shield that have none by themselves.</summary>
    private bool HasShield(SimpleUnitDefine.Item define)
    {
        // A shield in the record wins over disableShield, which stops only the one from the tech.
        if (define.hasShield) return true;
        if (define.disableShield || playerId == Const.PLAYERID_NOREG || defenceType != DefenceType.Heavy) return false;
        // Without talent techs the comparison with null gives false.
        return player.talentTech?.GetTech(QXTalentTechType.HeavyShield) > 0;
    }

    private void CalApplyChar()
    {
        part.charList.ClearOthers();
        part.ApplyGlobalCharSimpleUnit(this, _creator, additionalUseCreatorDriver);
        part.skillInfoList.LoadChar(part);
        part.ApplyCommonChar();
        // Copied after the characteristics are applied, so the unit shows the part's final level
        // and star.
        level = part.level;
        star = part.star;
        genericLevel = part.genericLevel;
    }

    private void CalcAttribute()
    {
        sceneObject.Send("MC_CalAttributeAtUnit");
        mainInfo.Apply(this);
        engineInfo.Apply(this);
        // A shield from an earlier run is kept and only gets new values. A hidden unit has none
        // made, so Apply may be given null.
        if (shieldInfo.shieldEnable && shield == null && unitHideFlag == UnitHideFlag.Normal) shield = Shield.CreateShield();
        shieldInfo.Apply(shield, this, genericLevel);
        // Each calculation fills the hit points up: a unit at 40 of 100 is back at its full value
        // after a Recalc.
        curHp = hp;
    }

    /// <summary>Lists what players should know as if it were a skill.</summary>
    private void CalcShowOnlySkill()
    {
        List("DefencePenetration", weapon != null && weapon.attackInfo is { defencePenetration: > 0 });
        List("Shield", shieldInfo.shieldEnable);

        void List(string skill, bool has)
        {
            // Deletes as well as adds, so a Recalc takes back an entry that no longer holds.
            if (has) part.skillInfoList.AddForShow(skill, part, "");
            else part.skillInfoList.Delete(skill);
        }
    }

    private void CalcSummaryAttr()
    {
        // Without weapon or armor their entries stay 0 and don't keep values of an earlier run.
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
}
