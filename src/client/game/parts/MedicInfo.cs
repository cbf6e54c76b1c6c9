/*
 * Carries the amounts, timing, reach and sources of a heal. Hull, shield and armour each have
 * their own amount, rate per second and rate per second of casting, so a change to one kind
 * usually concerns its two siblings. FinishLoad belongs after the fields are filled, since it
 * works from this record.
 */
namespace Game;

/// <summary>All that one heal carries to its target, kept in three linked records like an attack.</summary>
public sealed class MedicInfo
{
    /// <summary>
    /// In seconds: a record that sets no dsc ticks twice a second, which leaves room for about six
    /// ticks in a heal of 3 seconds.
    /// </summary>
    public const float DEFAULT_DSC = 0.5f;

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

    /// <summary>
    /// Shallow, and unlike AttackInfo._Copy it keeps infoType and the links, so both records share
    /// the same infoOrign, infoBuffed and infoEffect, and a change made in one of those shows
    /// through both.
    /// </summary>
    public MedicInfo Copy() => (MedicInfo)MemberwiseClone();
    public MedicInfo GenInfoWithTypeBuffed() => throw new NotImplementedException();
    public MedicInfo GenEffectInfoWithTypeOrgin() => throw new NotImplementedException();

    public MedicInfo DisableMedicEffect()
    {
        // Acts on this record, not on a clone: info.Copy().DisableMedicEffect() leaves the
        // triggers of info alone.
        triggerMedicOnEffect = triggerMedicByEffect = false;
        return this;
    }

    public void MiniCopyTo(MedicInfo dst) => throw new NotImplementedException();
    public int DPH2DPS(int dph) => throw new NotImplementedException();
    public int DPS2DPH(int dps) => throw new NotImplementedException();
    public void CalcDPS() => throw new NotImplementedException();

    public void FinishLoad()
    {
        // Comes before CalcDPS, so what that writes to this record is later than the buffed one.
        GenInfoWithTypeBuffed();
        CalcDPS();
    }

    public string Debug() => throw new NotImplementedException();

    public void MedicOn(Unit? targetUnit, Vector3 medicFromPos, Unit? fromUnit, bool showTextPop, IMedicSource? medicSource) => throw new NotImplementedException();

    public void MedicOn(Unit? targetUnit, Vector3 medicFromPos, Unit? fromUnit, Color medicEffectColor, bool showTextPop, IMedicSource? medicSource) =>
        MedicOn(targetUnit, medicFromPos, fromUnit, showTextPop, medicSource);
}
