using static Game.CharType;

namespace Game;

/// <summary>Builds the heal record of a healing skill from its table, its attributes and its part.</summary>
public static class SkillMedicInfoLoader
{
    public static MedicInfo LoadMedicInfo(Skill skill) => CreateMedicInfo(skill);

    public static MedicInfo CreateMedicInfo(Skill skill)
    {
        var info = Load(skill.infoSkill, skill.attr, skill.part);
        info.srcSkill = skill;
        info.srcPart = skill.part;
        info.genericLevel = skill.genericLevel;
        return info.GenInfoWithTypeBuffed();
    }

    /// <summary>For the texts of skills.</summary>
    public static SkillMedicInfoHelper CreateMedicInfoHelper(SkillInfo skillInfo, SkillAttr attr, Part? part) =>
        new(Load(skillInfo.infoSkill!, attr, part), part, attr);

    private static MedicInfo Load(InfoSkill skill, SkillAttr attr, Part? part)
    {
        var info = new MedicInfo();
        _LoadInfo(skill, info, part.Living()?.unit);
        _LoadAttr(attr, info);
        if (part != null) _LoadChar(part, attr, info, 0, 0, 0);
        info.CalcDPS();
        return info;
    }

    /// <summary>For skills that recompute their heal with changed bases; those of 0 stay the skill's own.</summary>
    public static void ApplySkillMedicChar(Skill skill, MedicInfo medicInfo, int baseUnitMedic, int baseShieldMedic, int baseArmorMedic)
    {
        if (skill.part != null) _LoadChar(skill.part, skill.attr, medicInfo, baseUnitMedic, baseShieldMedic, baseArmorMedic);
    }

    /// <summary>Takes over what the table says of the heal as a whole; that is the same for every unit.</summary>
    public static void _LoadInfo(InfoSkill skill, MedicInfo medic, Unit? unit)
    {
        var info = skill.info;
        medic.medicDistance = info.GetFloat("medicDistance", skill.target.castDistance);
        medic.medicRadius = info.GetFloat("medicRadius", skill.target.castRadius);
        medic.medicType = info.GetEnum("medicType", MedicType.OneTime);
        medic.dsc = info.GetFloat("dsc", medic.dsc);
        medic.medicEffect = info.GetStr("medicEffect", medic.medicEffect)!;
        medic.medicInRepair = info.GetBool("medicInRepair", medic.medicInRepair);
        medic.extraMedic = info.GetBool("extraMedic", medic.extraMedic);
    }

    /// <summary>Takes over the amounts and times that the skill has at its level.</summary>
    public static void _LoadAttr(SkillAttr attr, MedicInfo medic)
    {
        medic.cooldown = attr.Get("cooldown", attr.cooldown);
        medic.duration = attr.Get("duration", attr.duration);
        var rate = attr.Get("rate", 0);
        if (medic.medicType == MedicType.OneTime && rate > 0) medic.cooldown = 1 / rate;
        medic.unitMedic = Numbers.Truncate(attr.Get("unitMedic", medic.unitMedic));
        medic.shieldMedic = Numbers.Truncate(attr.Get("shieldMedic", medic.shieldMedic));
        medic.armorMedic = Numbers.Truncate(attr.Get("armorMedic", medic.armorMedic));
        if (medic.medicEffect != "") return;
        medic.medicEffect = medic switch
        {
            { unitMedic: > 0 } => "UnitNormal",
            { shieldMedic: > 0 } => "ShieldNormal",
            { armorMedic: > 0 } => "ArmorNormal",
            _ => "",
        };
    }

    /// <summary>Adds what the characteristics of the part give to each heal.</summary>
    public static void _LoadChar(Part part, SkillAttr attr, MedicInfo medic, int baseUnitMedic, int baseShieldMedic, int baseArmorMedic)
    {
        Raise(ref medic.unitMedic, baseUnitMedic, "unitMedic", SkillMedicUnitMedicAddPercent);
        Raise(ref medic.shieldMedic, baseShieldMedic, "shieldMedic", SkillMedicShieldMedicAddPercent);
        Raise(ref medic.armorMedic, baseArmorMedic, "armorMedic", SkillMedicArmorMedicAddPercent);

        // A bonus to all heals and one to this kind add up. The three types of each kind follow each other.
        void Raise(ref int amount, int givenBase, string key, CharType percent)
        {
            if (amount < 1) return;
            GetGain(SkillMedicAllMedicAddPercent, out var flatAll, out var percentAll, out var perSecondAll);
            GetGain(percent, out var flatOwn, out var percentOwn, out var perSecondOwn);
            var from = givenBase >= 1 ? givenBase : Numbers.Truncate(attr.GetBase(key));
            amount += flatAll + flatOwn + medic.DPS2DPH(perSecondAll + perSecondOwn);
            amount += Numbers.Truncate((percentAll + percentOwn) * from * 0.01f);
        }

        void GetGain(CharType first, out int flat, out float percent, out int perSecond) =>
            part.charList.GetCharGain(first + 2, first, first + 1, out flat, out percent, out perSecond);
    }
}
