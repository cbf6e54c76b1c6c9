/*
 * Builds a unit from a tree of parts and derives its values from them. _Init runs a fixed list of
 * steps that make the root slot, part tree, model and definitions, and then calls Recalc. Recalc
 * carries a change of parts or level into the unit: it searches the scene tree again, swaps the
 * shield, passes characteristics round, and then derives stat points, attributes, summaries and
 * skills. The part, generator and armor fields hold the result of the last search, so they are
 * stale until Recalc runs after a change. The UnitHideFlag and EditMode methods change what is
 * visible, not these values.
 */
using static Game.UnitSummaryAttrType;

namespace Game;

/// <summary>A unit built from a tree of parts.</summary>
public abstract class AssembleUnit : Unit
{
    /// <summary>Seconds in which the shield of a unit on show fades out.</summary>
    private const float shieldFade = 1;

    /// <summary>The main frame; none when the design has none.</summary>
    public Part? rootPart;

    /// <summary>The unit's own slot, into which the root part is plugged.</summary>
    public Slot rootSlot = null!;

    /// <summary>
    /// Filled by FindParts, inactive parts included, and empty until the first Recalc.
    /// </summary>
    public Part[] allParts = [];
    public ShieldGen? shieldGen;
    public Armor? armorLeft;
    public Armor? armorRight;
    public Armor? armorBack;
    public readonly PartSetCharList partSetCharList = new();

    /// <summary>Some part of the design couldn't be built.</summary>
    public bool partError;

    public DataAssembleUnit? dataAssembleUnit;
    public int _powerSupply;
    public int _curPowerUsed;
    /// <summary>
    /// Read only while unitHideFlag is Hide, where it keeps a repeated show or hide from doing its
    /// work twice.
    /// </summary>
    public bool _unitHideFlag_shown;

    public override int powerSupply
    {
        get => _powerSupply;
        set => _powerSupply = value;
    }

    public int curPowerUsed => _curPowerUsed;
    /// <summary>
    /// Goes below zero when the parts need more than is supplied: a supply of 100 with 120 used
    /// leaves -20.
    /// </summary>
    public int leftPower => powerSupply - curPowerUsed;
    /// <summary>
    /// Read through the root part, so there is no model before BuildTree or after Delete.
    /// </summary>
    public override Model? model => rootPart.Living()?.model;
    public override bool isError => rootPart == null;

    /// <summary>
    /// Writes to the parts, not to the unit; the unit's own level and star follow when Recalc
    /// copies them from the root part. Before the parts are found this does nothing.
    /// </summary>
    public override void SetLevel(int level, int star, bool recalc)
    {
        foreach (var part in allParts) (part.levelBase, part.star) = (level, star);
        if (recalc && allParts.Length > 0) Recalc();
    }

    /// <summary>
    /// Without recalc only the flag is stored, which suits a caller that is about to run Recalc
    /// anyway.
    /// </summary>
    public override void SetUseAttackDistance2(bool useAttackDistance2, bool recalc)
    {
        this.useAttackDistance2 = useAttackDistance2;
        if (!recalc) return;
        foreach (var weapon in weapons) weapon.ReloadAttackDistance(this);
        skillList.ReloadCastDistance(this);
    }

    /// <summary>
    /// Evaluated anew at each use, so it follows allParts after every search.
    /// </summary>
    private IEnumerable<Weapon> weapons => allParts.Select(part => part.partImp).OfType<Weapon>();

    /// <summary>Builds the unit from its design; a failure leaves it as far as it got.</summary>
    protected void _Init(DataAssembleUnit data, bool useAttackDistance2, UnitHideFlag unitHideFlag)
    {
        this.useAttackDistance2 = useAttackDistance2;
        dataAssembleUnit = data;
        partError = false;
        if (data.rootId == 0)
        {
            partError = true;
            KestLog.Error("AssembleUnit._Init: root part Id is 0");
            return;
        }
        // Must exist before the steps run, because Recalc clears and fills it.
        summaryAttr = new int[(int)UnitSummaryAttrType._Count];
        this.unitHideFlag = unitHideFlag;
        // The order matters: BuildTree plugs the root into the slot of the first step and sets the
        // mainFrame that LoadInfos reads, GiveModel ensures the model that Recalc fills with child
        // models, and Recalc makes the shield that HideChildEffects hides.
        Action[] steps = [MakeRootSlot, TakeLayer, BuildTree, GiveModel, LoadInfos, Recalc, Init, HideChildEffects];
        var step = 0;
        try
        {
            for (; step < steps.Length; step++) steps[step]();
        }
        catch (Exception failure)
        {
            // The first exception ends the sequence and the later steps don't run. The number
            // counts from 1, so a missing root part, thrown in BuildTree, is logged as 3.
            KestLog.Error($"AssembleUnit._Init error :{step + 1},ex={failure}");
        }
    }

    private void MakeRootSlot()
    {
        rootSlot = sceneObject.GetOrAdd<Slot>();
        rootSlot.slotEnable = PartSub.MainFrame;
    }

    private void TakeLayer() => sceneObject.layer = LayerManager.LayerOf(this);

    private void BuildTree()
    {
        if (Part.CreatePart(dataAssembleUnit!.rootId, dataAssembleUnit.slots, null, this) is not { } root)
            throw new InvalidOperationException("there is no root part");
        root.SetParent(sceneObject, keepWorld: false);
        root.localPosition = default;
        rootPart = root.Get<Part>()!;
        // Slot and part point at each other, so both sides have to be set together.
        rootSlot.partPlugin = rootPart;
        rootPart.slotPlug = rootSlot;
        mainFrame = root.Get<MainFrame>();
    }

    private void GiveModel()
    {
        style = Common.factions[faction].style;
        // A root part without a model gets one on the unit's own scene object, since model is read
        // through the root part and used without a null check later on.
        if (rootPart!.model != null) return;
        rootPart.model = sceneObject.Add<Model>();
        rootPart.model.New(null, null, Common.factions[faction].mainColor, faction, 0, "");
    }

    private void LoadInfos()
    {
        var info = PartDefine.GetInfo(mainFrame!.name);
        // Replaces the loading name that the derived classes set before _Init; a definition
        // without the attribute leaves it empty.
        unitName = name = KestXmlUtils.ReadAttrStr(info, "unitName", "");
        shieldInfo.LoadInfo(info);
        mainInfo.LoadInfo(info, this);
        engineInfo.LoadInfo(PartDefine.GetInfoEngine(mainFrame.name));
        shieldInfo.AdjustInfoFromMainFrameModel(this);
    }

    private void HideChildEffects()
    {
        if (unitHideFlag != UnitHideFlag.Hide) return;
        _unitHideFlag_shown = false;
        model!.EnableEffect(false);
        if (shield != null) shield.EditMode_Hide();
    }

    public void UnitHideFlag_Show(bool showShieldAnim)
    {
        // A unit of this kind only gets its shield shown here; the next test then returns, as its
        // flag isn't Hide.
        if (unitHideFlag == UnitHideFlag.ShowButNoBattle && shield != null) shield.EditMode_Show(true);
        if (unitHideFlag != UnitHideFlag.Hide || _unitHideFlag_shown) return;
        _unitHideFlag_shown = true;
        PutOn(layer: 0);
        model!.EnableEffect(true);
        if (shield != null) shield.EditMode_Show(showShieldAnim);
        mainFrame!.flameCtrl.EditMode_Show();
    }

    public void UnitHideFlag_Hide()
    {
        if (unitHideFlag != UnitHideFlag.Hide || !_unitHideFlag_shown) return;
        _unitHideFlag_shown = false;
        PutOn(LayerManager.HIDDEN_LAYER);
        // Arcs are switched off without a fade, so none lingers after the unit is hidden.
        foreach (var slot in sceneObject.GetAllInChildren<Slot>(inactive: true)) slot.HideRange(false);
        model!.EnableEffect(false);
        mainFrame!.flameCtrl.EditMode_Hide();
        if (shield != null) shield.EditMode_Hide();
        // Undoes an EditMode_ShowLayer that had switched the weapon renderers off, so the next
        // show starts with visible weapons.
        ShowWeapons(true);
    }

    /// <summary>Shows the shield or the weapons, as the player works on either.</summary>
    public void EditMode_ShowLayer(SlotLayer layer)
    {
        // None shows both shield and weapons, Defence only the shield, Weapon only the weapons,
        // and the module layers neither.
        if (layer is SlotLayer.Defence or SlotLayer.None) shield.Living()?.EditMode_Active(true, false);
        else shield.Living()?.EditMode_Deactive(true);
        ShowWeapons(layer is SlotLayer.Weapon or SlotLayer.None);
    }

    private void PutOn(int layer)
    {
        LayerManager.SetLayer(rootPart!.sceneObject, layer);
        foreach (var part in allParts)
            if (part.partType == PartType.Weapon) LayerManager.SetLayer(part.sceneObject, layer);
    }

    private void ShowWeapons(bool show)
    {
        foreach (var part in allParts)
            if (part.partType == PartType.Weapon && part.sceneObject.Get<Renderer>() is { } renderer) renderer.enabled = show;
    }

    protected override void OnStep()
    {
        // While paused or outside battle neither the death check nor the base step runs.
        if (KestGlobal.pause || !Common.isInBattle) return;
        if (isValid && curHp < 1) Die();
        base.OnStep();
    }

    /// <summary>Keeps the attack distance, which is chosen before.</summary>
    public override void Reinit()
    {
        var chosen = useAttackDistance2;
        base.Reinit();
        useAttackDistance2 = chosen;
    }

    /// <summary>
    /// The effect is looked up by this method's name, so a rename would ask for a different effect.
    /// </summary>
    protected override void Explode() =>
        EffectManager.CreateEffect(nameof(Explode), unitSizeName, style, position, null, sceneObject);

    public override void Delete()
    {
        base.Delete();
        if (rootPart != null) Destroy(rootPart.sceneObject);
        // Clearing it makes isError true and model null from here on.
        rootPart = null;
    }

    /// <summary>
    /// Each stage reads what earlier ones left. The parts come first because everything else walks
    /// them, and the shield is settled before CalAttribute applies values to it. CalAttribute also
    /// refills curHp, so a recalculation restores full health.
    /// </summary>
    public override void Recalc()
    {
        FindParts();
        var isNewShield = ChangeShield();
        // Emptied before the overload check below, so that buff is added afresh only while power
        // is still short.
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
        // Uses the sum that CalAttribute has just made; using exactly the whole supply is no
        // overload.
        if (unitClass == UnitClass.Custom && curPowerUsed > powerSupply)
            Buff.CreateAndAdd<BuffPowerSupplyOverload>(this, null, "PowerSupplyOverload", BuffGetMode.Special);
        // Comes last, so a new shield starts from values that have already been applied; a kept
        // shield isn't initialised again.
        if (isNewShield && shield != null) shield.Init(this);
    }

    private void FindParts()
    {
        allParts = [.. sceneObject.GetAllInChildren<Part>(inactive: true)];
        shieldGen = LastOf(PartSub.ShieldGen) as ShieldGen;
        armorLeft = LastOf(PartSub.ArmorLeft) as Armor;
        armorRight = LastOf(PartSub.ArmorRight) as Armor;
        armorBack = LastOf(PartSub.ArmorBack) as Armor;
        // The order left, right, back is fixed, and a place without armor holds null.
        armors = [armorLeft, armorRight, armorBack];
        model!.childModels.Clear();
        foreach (var part in allParts) TakeWeapon(part);

        // When several parts are of one kind, the last one found wins.
        object? LastOf(PartSub kind) => Array.FindLast(allParts, part => part.partSub == kind).Living()?.partImp;
    }

    private void TakeWeapon(Part part)
    {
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
        // The model name decides: a generator with the same shield model keeps the present shield
        // and only its values change in CalAttribute.
        if (shield != null && shield.modelName == modelName) return false;
        if (shield != null) Destroy(shield.sceneObject);
        shield = Shield.CreateShield(modelName, color);
        if (shield != null && unitHideFlag == UnitHideFlag.Hide) shield.EditMode_Active(true, true);
        // True even when CreateShield gave nothing, which is why Recalc tests the shield again
        // before Init.
        return true;
    }

    private void RemoveShield(Shield old)
    {
        shield = null;
        if (unitHideFlag != UnitHideFlag.Hide)
        {
            Destroy(old.sceneObject);
            return;
        }
        old.EditMode_Deactive(true);
        // Taken off the unit so that it can fade out on its own and outlast a deletion of the
        // unit; it is destroyed after shieldFade seconds.
        old.sceneObject.SetParent(null);
        Tweens.Call(shieldFade, () => Destroy(old.sceneObject));
    }

    /// <summary>Hands the characteristics around: first each part's own, then those of sets, of other parts and of the player.</summary>
    private void CalApplyChar()
    {
        // Each loop finishes over all parts before the next starts. Merged into one loop, an early
        // part would be given set and global characteristics before later parts had contributed
        // theirs.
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
            // Only a part's own characteristics are handed on. One received from another part
            // names that part as provider, so it isn't passed along a second time.
            if (c.scope != CharScope.Global || !ReferenceEquals(c.provider, from)) continue;
            foreach (var part in allParts)
                if (part != from && CharAppliable.ApplyCheck(part, c.type, c.target)) part.charList.ApplyFromOther(c);
        }
    }

    public virtual void CalStatPoint()
    {
        if (rootPart == null) return;
        statPointGrowth ??= new StatPointGrowth();
        // The growth object is reused, so Load, LoadChar and LoadData must all run before Apply
        // adds their arrays up.
        statPointGrowth.Load(PartDefine.GetStatePoint(rootPart.name), rootPart.level);
        statPointGrowth.LoadChar(rootPart);
        statPointGrowth.LoadData(dataAssembleUnit!);
        statPointGrowth.Apply(this);
    }

    /// <summary>Collects what the parts give to other units.</summary>
    private void CalcC4U()
    {
        c4uInfoAll ??= new C4UInfo(C4UType.All, this);
        c4uInfoCreate ??= new C4UInfo(C4UType.Create, this);
        c4uInfoAll.Clear();
        c4uInfoCreate.Clear();
        foreach (var part in allParts)
        {
            part.charList.GetUnitCreateGainAdd(C4UType.All, c4uInfoAll);
            part.charList.GetUnitCreateGainAdd(C4UType.Create, c4uInfoCreate);
        }
        // Applied only after the loop, when the contributions of all parts have been gathered.
        c4uInfoAll.ApplyToCharList();
        c4uInfoCreate.ApplyToCharList();
    }

    private void CalAttribute()
    {
        if (rootPart == null) return;
        shieldInfo.Clear();
        engineInfo.Clear();
        mainInfo.Clear();
        // Receivers are found by this string, so a handler's name must match it. The infos are
        // cleared before and applied after, which makes the broadcast the moment for parts to add
        // their share.
        rootPart.sceneObject.Broadcast("MC_CalAttributeAtPart");
        mainInfo.Apply(this);
        shieldInfo.Apply(shield, this, shieldGen == null ? 0 : shieldGen.genericLevel);
        engineInfo.Apply(this);
        curHp = hp;
        _curPowerUsed = allParts.Sum(part => part.powerCost);
    }

    private void CalcSkill()
    {
        // Units on show or hidden return before the list is cleared, so their skillList stays as
        // it was.
        if (unitHideFlag != UnitHideFlag.Normal || rootPart == null) return;
        skillList.Clear();
        foreach (var part in allParts) skillList.Add(this, part, part.skillInfoList);
    }

    /// <summary>Sums up what skills can grow with.</summary>
    private void CalcSummaryAttr()
    {
        // Needed because SumAll leaves the highest value and average untouched when there are no
        // items; they then read 0.
        Array.Clear(summaryAttr);
        Sum(Dps, weapons, weapon => weapon.dps);
        Sum(Dph, weapons, weapon => weapon.dph);
        SumWeapons(PartSub.WeaponHeavy, DpsHeavy, DphHeavy);
        SumWeapons(PartSub.WeaponLight, DpsLight, DphLight);
        var plates = allParts.Select(part => part.partImp).OfType<Armor>().ToArray();
        SumAll(UnitSummaryAttrType.Armor, plates, plate => plate.armor);
        SumAll(ArmorHp, plates, plate => plate.armorHp);
        SumAll(ArmorRps, plates, plate => plate.armorRps);
        SummarizeHull();
    }

    private void SumWeapons(PartSub kind, UnitSummaryAttrType dps, UnitSummaryAttrType dph)
    {
        var some = allParts.Where(part => part.partSub == kind).Select(part => part.partImp).OfType<Weapon>().ToArray();
        SumAll(dps, some, weapon => weapon.dps);
        Sum(dph, some, weapon => weapon.dph);
        // Only the highest value follows the dph sum, without an average; DefaultIfEmpty makes it
        // 0 instead of an exception when there are no such weapons.
        summaryAttr[(int)dph + 1] = some.Select(weapon => weapon.dph).DefaultIfEmpty().Max();
    }

    private void Sum<T>(UnitSummaryAttrType type, IEnumerable<T> items, Func<T, int> value) => summaryAttr[(int)type] = items.Sum(value);

    /// <summary>Writes the sum, and into the two places after it the highest value and the average.</summary>
    private void SumAll<T>(UnitSummaryAttrType type, T[] items, Func<T, int> value)
    {
        Sum(type, items, value);
        // Max and the division would both fail on an empty array. Otherwise values of 10, 25 and
        // 30 give 65, 30 and 21, the average being a whole-number division. The enum must keep the
        // two members after the type for these results.
        if (items.Length == 0) return;
        summaryAttr[(int)type + 1] = items.Max(value);
        summaryAttr[(int)type + 2] = summaryAttr[(int)type] / items.Length;
    }
}
