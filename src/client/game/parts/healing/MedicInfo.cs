namespace Game;

/// <summary>All that one heal carries to its target, kept in three linked records like an attack.</summary>
public sealed class MedicInfo
{
    public const float DEFAULT_DSC = 0.5f;
    public const int InfoType_Orign = 0;
    public const int InfoType_Buffed = 1;
    public const int InfoType_Effect = 2;

    public MedicType medicType = MedicType.OneTime;

    /// <summary>Seconds between two ticks of a flowing heal.</summary>
    public float dsc = DEFAULT_DSC;

    public float cooldown;
    public float duration;
    public int unitMedic;
    public int shieldMedic;
    public int armorMedic;

    /// <summary>Heals shields and plates also while they are down.</summary>
    public bool medicInRepair;

    /// <summary>Set, the target's own bonuses to heals do not count.</summary>
    public bool extraMedic = true;

    public int unitMedicDps;
    public int shieldMedicDps;
    public int armorMedicDps;
    public int unitMedicPerSecCasting;
    public int shieldMedicPerSecCasting;
    public int armorMedicPerSecCasting;
    public float medicDistance;
    public float medicRadius;
    public MedicInfo? infoEffect;
    public MedicInfo? infoOrign;
    public MedicInfo? infoBuffed;
    public int infoType;
    public string medicEffect = "";
    public Unit? target;
    public Vector2 targetPosition;
    public Part? srcPart;
    public Skill? srcSkill;
    public Buff? srcBuff;
    public float genericLevel;
    public bool triggerMedicOnEffect = true;
    public bool triggerMedicByEffect = true;

    public MedicInfo Copy() => (MedicInfo)MemberwiseClone();

    public MedicInfo _Copy(int infoType)
    {
        var copy = Copy();
        copy.infoType = infoType;
        return copy;
    }

    /// <summary>Makes this the buffed record and adds the two others.</summary>
    public MedicInfo GenInfoWithTypeBuffed()
    {
        infoType = InfoType_Buffed;
        return Link(_Copy(InfoType_Orign), this, _Copy(InfoType_Effect));
    }

    /// <summary>Makes this the unbuffed record, for a heal that no buff of its owner raises.</summary>
    public MedicInfo GenEffectInfoWithTypeOrgin()
    {
        infoType = InfoType_Orign;
        return Link(this, null, _Copy(InfoType_Effect));
    }

    private MedicInfo Link(MedicInfo orign, MedicInfo? buffed, MedicInfo effect)
    {
        ReadOnlySpan<MedicInfo?> records = [orign, buffed, effect];
        foreach (var info in records)
        {
            if (info is null) continue;
            info.infoOrign = orign;
            info.infoBuffed = buffed;
            info.infoEffect = effect;
        }
        return this;
    }

    /// <summary>Adds only the record that the hooks of a heal may change.</summary>
    public void _GenEffectInfo()
    {
        infoEffect = _Copy(InfoType_Effect);
        infoEffect.infoEffect = infoEffect;
    }

    public MedicInfo DisableMedicEffect()
    {
        triggerMedicOnEffect = triggerMedicByEffect = false;
        return this;
    }

    /// <summary>Copies the amounts.</summary>
    public void MiniCopyTo(MedicInfo dst)
    {
        dst.unitMedic = unitMedic;
        dst.shieldMedic = shieldMedic;
        dst.armorMedic = armorMedic;
        dst.unitMedicDps = unitMedicDps;
        dst.shieldMedicDps = shieldMedicDps;
        dst.armorMedicDps = armorMedicDps;
        dst.unitMedicPerSecCasting = unitMedicPerSecCasting;
        dst.shieldMedicPerSecCasting = shieldMedicPerSecCasting;
        dst.armorMedicPerSecCasting = armorMedicPerSecCasting;
    }

    /// <summary>What an amount for each use or tick comes to in a second.</summary>
    public int DPH2DPS(int dph) => medicType switch
    {
        MedicType.DPC when isCyclic => Numbers.Truncate(duration * (dph / dsc) / (cooldown + duration)),
        MedicType.DPC => Numbers.Truncate(dph / dsc),
        MedicType.OneTime => cooldown > 0 ? Numbers.Truncate(dph / cooldown) : dph,
        _ => 0,
    };

    /// <summary>What an amount for a second comes to in each use or tick.</summary>
    public int DPS2DPH(int dps) => medicType switch
    {
        MedicType.DPC when isCyclic => Numbers.Truncate(dsc * dps * (cooldown + duration) / duration),
        MedicType.DPC => Numbers.Truncate(dsc * dps),
        MedicType.OneTime => cooldown > 0 ? Numbers.Truncate(cooldown * dps) : dps,
        _ => 0,
    };

    /// <summary>A flowing heal that pauses between its uses.</summary>
    private bool isCyclic => cooldown > 0 && duration > 0;

    /// <summary>To be called after the amounts were changed.</summary>
    public void CalcDPS()
    {
        if (unitMedic > 0) unitMedicDps = DPH2DPS(unitMedic);
        if (shieldMedic > 0) shieldMedicDps = DPH2DPS(shieldMedic);
        if (armorMedic > 0) armorMedicDps = DPH2DPS(armorMedic);
        unitMedicPerSecCasting = PerSecCasting(unitMedic);
        shieldMedicPerSecCasting = PerSecCasting(shieldMedic);
        armorMedicPerSecCasting = PerSecCasting(armorMedic);
    }

    private int PerSecCasting(int amount) => medicType == MedicType.DPC ? Numbers.Truncate(amount / dsc) : 0;

    public void FinishLoad()
    {
        GenInfoWithTypeBuffed();
        CalcDPS();
    }

    public string Debug() =>
        $"MedicInfo: unitMedic={Numbers.Text(unitMedic)} ,shieldMedic{Numbers.Text(shieldMedic)} ,armorMedic={Numbers.Text(armorMedic)}"
        + $" ,medicType={medicType} ,cooldown={Numbers.Text(cooldown)} ,duration={Numbers.Text(duration)}";

    public void MedicOn(
        Unit? targetUnit, Vector3 medicFromPos, Unit? fromUnit, Color medicEffectColor, bool showTextPop, IMedicSource? medicSource) =>
        MedicOn(targetUnit, medicFromPos, fromUnit, showTextPop, medicSource);

    /// <summary>Runs the hooks of both sides and heals shield, armour and hull.</summary>
    public void MedicOn(Unit? targetUnit, Vector3 medicFromPos, Unit? fromUnit, bool showTextPop, IMedicSource? medicSource)
    {
        if (targetUnit == null || !targetUnit.isAlive || targetUnit.isForbidMedic) return;
        var info = RunHooks(targetUnit, medicFromPos, fromUnit, medicSource);
        if (info.unitMedic < 1 && info.shieldMedic < 1 && info.armorMedic < 1)
        {
            KestLog.Error(
                "info.unitMedic <= 0 && info.shieldMedic <= 0 && info.armorMedic <= 0, "
                + $"orgin={Debug()},{AttackInfo.NamesOfBuffs(fromUnit)}");
            return;
        }
        if (info.shieldMedic > 0 && targetUnit.shield != null)
            targetUnit.shield.TakeMedic(fromUnit, medicFromPos, info, false, info.shieldMedic, info.extraMedic, showTextPop, medicSource);
        foreach (var armor in targetUnit.armors)
            if (info.armorMedic > 0 && armor != null)
                armor.TakeMedic(fromUnit, medicFromPos, info, false, info.armorMedic, info.extraMedic, showTextPop, medicSource);
        if (info.unitMedic > 0)
            targetUnit.TakeMedic(fromUnit, medicFromPos, info, false, info.unitMedic, info.extraMedic, showTextPop, medicSource);
    }

    /// <summary>Returns the record that tells the amounts of this heal.</summary>
    private MedicInfo RunHooks(Unit target, Vector3 medicFromPos, Unit? fromUnit, IMedicSource? medicSource)
    {
        var tellsHealer = triggerMedicOnEffect && fromUnit != null && fromUnit.isAlive && fromUnit.buffList.hasMedicOnEffect;
        var tellsTarget = triggerMedicByEffect && target.buffList.hasMedicByEffect;
        if (!tellsHealer && !tellsTarget) return this;
        if (infoEffect is null) _GenEffectInfo();
        MiniCopyTo(infoEffect!);
        if (tellsHealer) fromUnit!.buffList.OnMedicStartOn(target, medicFromPos, this, infoEffect!, medicSource);
        if (tellsTarget) target.buffList.OnMedicStartBy(fromUnit, medicFromPos, this, infoEffect!, medicSource);
        return infoEffect!;
    }
}
