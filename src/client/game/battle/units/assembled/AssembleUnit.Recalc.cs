/*
 * Works out all values of a unit from its current parts. Recalc is the entry and runs the other
 * methods in a fixed order: it finds the parts, changes the shield, spreads the characteristics,
 * and only then computes attributes, sums and skills from them. It can run again at any time after
 * a change of parts or level, so each step first clears or replaces what the last run left.
 */
namespace Game;

/// <content>Works out its values from its parts.</content>
public abstract partial class AssembleUnit
{
    /// <summary>Seconds in which the shield of a unit on show fades out.</summary>
    private const float shieldFade = 1;

    public override void Recalc()
    {
        FindParts();
        var isNewShield = ChangeShield();
        // Running buffs are lost with each recalculation, so the overload buff has to be added
        // again below.
        buffList.Clear();
        CalApplyChar();
        CalStatPoint();
        CalcC4U();
        CalAttribute();
        CalcSummaryAttr();
        CalcSkill();
        if (rootPart != null)
        {
            level = rootPart.level;
            star = rootPart.star;
            genericLevel = rootPart.genericLevel;
        }
        // Needs the power use that CalAttribute has just summed. A use equal to the supply is
        // still allowed.
        if (unitClass == UnitClass.Custom && curPowerUsed > powerSupply)
            Buff.CreateAndAdd<BuffPowerSupplyOverload>(this, null, "PowerSupplyOverload", BuffGetMode.Special);
        // Waits until CalAttribute has applied the values to the shield. ChangeShield can return
        // true although no shield was made, hence the null check.
        if (isNewShield && shield != null) shield.Init(this);
    }

    private void FindParts()
    {
        // Includes inactive parts, so what is switched off in the scene still counts.
        allParts = [.. sceneObject.GetAllInChildren<Part>(inactive: true)];
        shieldGen = LastOf(PartSub.ShieldGen) as ShieldGen;
        armorLeft = LastOf(PartSub.ArmorLeft) as Armor;
        armorRight = LastOf(PartSub.ArmorRight) as Armor;
        armorBack = LastOf(PartSub.ArmorBack) as Armor;
        // Entries are null where a side has no plate.
        armors = [armorLeft, armorRight, armorBack];
        model!.childModels.Clear();
        foreach (var part in allParts) TakeWeapon(part);

        // With several parts of one kind the last one counts; with none the result is null.
        object? LastOf(PartSub kind) => Array.FindLast(allParts, part => part.partSub == kind).Living()?.partImp;
    }

    private void TakeWeapon(Part part)
    {
        // Weapon records are loaded here, before the characteristics and sums use them.
        if (part.partImp is Weapon weapon) weapon.LoadWeaponInfo();
        if (part.partType == PartType.Weapon && part.model != null) model!.childModels.Add(part.model);
    }

    /// <summary>Gives the unit the shield of its generator; true when that is a new one.</summary>
    private bool ChangeShield()
    {
        if (shieldGen == null)
        {
            if (shield != null) RemoveShield(shield);
            return false;
        }
        PartDefine.GetModelRef(shieldGen.name, out var modelName, out _, out var color);
        // A generator with the same shield model keeps the present shield; its new values arrive
        // through shieldInfo.Apply.
        if (shield != null && shield.modelName == modelName) return false;
        if (shield != null) Destroy(shield.sceneObject);
        shield = Shield.CreateShield(modelName, color);
        if (shield != null && unitHideFlag == UnitHideFlag.Hide) shield.EditMode_Active(true, true);
        return true;
    }

    private void RemoveShield(Shield old)
    {
        // The field is cleared at once, so the rest of Recalc sees no shield, while the old one
        // may still be fading.
        shield = null;
        if (unitHideFlag != UnitHideFlag.Hide)
        {
            Destroy(old.sceneObject);
            return;
        }
        old.EditMode_Deactive(true);
        // Detached from the unit, the old shield can fade for its second on its own.
        old.sceneObject.SetParent(null);
        Tweens.Call(shieldFade, () => Destroy(old.sceneObject));
    }

    /// <summary>Hands the characteristics around: first each part's own, then those of sets, of other parts and of the player.</summary>
    private void CalApplyChar()
    {
        // Each step is a loop of its own, because it reads what the step before has written to all
        // parts. Joined in one loop, early parts would miss what later ones give.
        foreach (var part in allParts) part.charList.ClearOthers();
        foreach (var part in allParts) part.Reload();
        partSetCharList.Clear();
        foreach (var part in allParts) part.CalcPartSetChar(partSetCharList);
        foreach (var part in allParts) part.ApplyPartSetChar(partSetCharList);
        foreach (var part in allParts) ShareGlobalChars(part);
        foreach (var part in allParts)
        {
            part.ApplyGlobalChar();
            part.skillInfoList.LoadChar(part);
            part.ApplyCommonChar();
        }
    }

    private void ShareGlobalChars(Part from)
    {
        foreach (var c in from.charList.charList)
        {
            // Passes on only what the part provides itself. Without this test, a characteristic
            // received from another part would be handed on again.
            if (c.scope != CharScope.Global || !ReferenceEquals(c.provider, from)) continue;
            foreach (var part in allParts)
                if (part != from && CharAppliable.ApplyCheck(part, c.type, c.target)) part.charList.ApplyFromOther(c);
        }
    }

    public virtual void CalStatPoint()
    {
        if (rootPart == null) return;
        // Made once and then reused; level, characteristics and design are loaded anew before
        // Apply.
        statPointGrowth ??= new StatPointGrowth();
        statPointGrowth.Load(PartDefine.GetStatePoint(rootPart.name), rootPart.level);
        statPointGrowth.LoadChar(rootPart);
        statPointGrowth.LoadData(dataAssembleUnit!);
        statPointGrowth.Apply(this);
    }

    /// <summary>Collects what the parts give to other units.</summary>
    private void CalcC4U()
    {
        // Both collections are filled over all parts first and turned into characteristics once at
        // the end.
        c4uInfoAll ??= new C4UInfo(C4UType.All, this);
        c4uInfoCreate ??= new C4UInfo(C4UType.Create, this);
        c4uInfoAll.Clear();
        c4uInfoCreate.Clear();
        foreach (var part in allParts)
        {
            part.charList.GetUnitCreateGainAdd(C4UType.All, c4uInfoAll);
            part.charList.GetUnitCreateGainAdd(C4UType.Create, c4uInfoCreate);
        }
        c4uInfoAll.ApplyToCharList();
        c4uInfoCreate.ApplyToCharList();
    }

    private void CalAttribute()
    {
        if (rootPart == null) return;
        shieldInfo.Clear();
        engineInfo.Clear();
        mainInfo.Clear();
        // Calls the parts' methods by this name, so they must keep it. It has to stand between
        // Clear and Apply, as the parts add their shares to the emptied infos.
        rootPart.sceneObject.Broadcast("MC_CalAttributeAtPart");
        mainInfo.Apply(this);
        // Without a generator the level is 0.
        shieldInfo.Apply(shield, this, shieldGen == null ? 0 : shieldGen.genericLevel);
        engineInfo.Apply(this);
        // A recalculation fills the health up again.
        curHp = hp;
        _curPowerUsed = allParts.Sum(part => part.powerCost);
    }

    private void CalcSkill()
    {
        // Units that are hidden or only on show get no skills.
        if (unitHideFlag != UnitHideFlag.Normal || rootPart == null) return;
        skillList.Clear();
        foreach (var part in allParts) skillList.Add(this, part, part.skillInfoList);
    }
}
