/*
 * Decides which affixes a part can get and draws one by weight. A part is first turned into a bit
 * mask of its kind and, for weapons, its attack mode and damage types; an affix fits if its full
 * or half mask shares a bit with it. Random and QualityRandom filter the list through CanGet and
 * fill the shared __we with weights, then draw from it. Check answers for a DataPart, using a
 * wider mask for weapons.
 */
namespace Game;

/// <content>Which affixes go with a part, and draws of them.</content>
public partial class InfoAffix
{
    private const int anyDamageType = enableWeaponKinetic | enableWeaponEnergy | enableWeaponExplosive | enableWeaponParticle
        | enableWeaponQuantum;

    private const int anyAttackMode = enableWeaponAttackModeFast | enableWeaponAttackModeNormal | enableWeaponAttackModeSlow
        | enableWeaponAttackModeDPC | enableWeaponAttackModeCooldown;

    /// <summary>
    /// Shared by both draws, so each must clear it before adding events, and one draw must not
    /// start while another is filling it.
    /// </summary>
    private static readonly KestWeightEvent<InfoAffix?> __we = new();

    /// <summary>Draws an affix that the part can get; null when there is none.</summary>
    public static InfoAffix? Random(Part part, Category cate)
    {
        __we.Clear();
        var flag = _GetEnableFlag(part);
        var reduce = ConfigPartRandom._.AffixRandom;
        foreach (var affix in _list)
        {
            // Stopping here relies on _list being in ascending order of ilvl; in any other order,
            // affixes that fit would be missed.
            if (affix.ilvl > part.ilvl) break;
            if (!affix.CanGet(part, cate, flag)) continue;
            // For a part of quality 4, affixes of quality 4 keep their weight, those of quality 3
            // are multiplied by weightReduceD1 and those of quality 2 by weightReduceD2.
            var share = (part.quality - affix.quality) switch
            {
                2 => reduce.weightReduceD2,
                1 => reduce.weightReduceD1,
                _ => 1,
            };
            __we.AddEvent(affix, affix.WeightFor(flag) * share);
        }
        return __we.Get();
    }

    /// <summary>Draws an affix of one quality, whatever the item level of the part.</summary>
    public static InfoAffix? QualityRandom(Part part, int quality, Category cate)
    {
        __we.Clear();
        var flag = _GetEnableFlag(part);
        foreach (var affix in _list)
            if (affix.quality == quality && affix.CanGet(part, cate, flag)) __we.AddEvent(affix, affix.WeightFor(flag));
        return __we.Get();
    }

    /// <summary>Whether an affix may be put on a part.</summary>
    public static bool Check(string affixId, DataPart dataPart)
    {
        if (Get(affixId) is not { active: true } affix)
        {
            KestLog.Debug($"affixId is not found or unactive:{affixId}");
            return false;
        }
        // Tests only duplicates, groups and kind; category, package and character scopes are left
        // to CanGet.
        return !dataPart.HasAffix(affixId) && !dataPart.HasAffixGroup(affixId) && affix.Enables(_GetEnableFlag(dataPart));
    }

    public static int _GetEnableFlag(Part part) =>
        part.partType == PartType.Weapon ? WeaponFlag(part) : KindFlag(part.partType, part.partSub);

    /// <summary>For a part that isn't built: a weapon counts as every kind of weapon.</summary>
    public static int _GetEnableFlag(DataPart part) =>
        KindFlag(part.type, part.sub) | (part.type == PartType.Weapon ? anyAttackMode | anyDamageType : 0);

    /// <summary>
    /// Arms are tried from the top, so a main frame, shield generator or armor is settled by type
    /// alone, and the module arms match by sub whatever the type.
    /// </summary>
    private static int KindFlag(PartType type, PartSub sub) => (type, sub) switch
    {
        (PartType.MainFrame, _) => enableMainFrame,
        (PartType.ShieldGen, _) => enableShieldGen,
        (PartType.Armor, _) => enableArmor,
        (_, PartSub.ModuleSkill) => enableModuleSkill,
        (_, PartSub.ModuleNormal) => enableModuleNormal,
        (PartType.Weapon, PartSub.WeaponHeavy) => enableWeaponHeavy,
        (PartType.Weapon, PartSub.WeaponLight) => enableWeaponLight,
        _ => 0,
    };

    private static int WeaponFlag(Part part)
    {
        var flag = KindFlag(part.partType, part.partSub);
        // Without weapon info only the heavy or light bit is set, so affixes tied to an attack
        // mode or damage type don't match.
        if (part.partImp is not Weapon { weaponInfo: { } info }) return flag;
        flag |= info.attackModeDesc switch
        {
            AttackModeDesc.Fast => enableWeaponAttackModeFast,
            AttackModeDesc.Normal => enableWeaponAttackModeNormal,
            AttackModeDesc.Slow => enableWeaponAttackModeSlow,
            AttackModeDesc.DPC => enableWeaponAttackModeDPC,
            AttackModeDesc.Cooldown => enableWeaponAttackModeCooldown,
            _ => 0,
        };
        if (info.bulletType == "" || InfoBullet.Get(info.bulletType) is not { } bullet) return flag;
        // The cast works only while the DamageType values equal the matching enableWeapon bits.
        // The mask keeps other bits of the value from switching on unrelated kinds.
        return flag | ((int)bullet.param.GetEnumCombin("damageType", DamageType.Normal) & anyDamageType);
    }

    private bool Enables(int flag) => ((enableFlag | enableHalfFlag) & flag) != 0;
    /// <summary>
    /// A full match wins over a half match: with weight 100 and a weightReduceH of 0.5, an affix
    /// matching only by enableHalfFlag weighs 50, one matching by both weighs 100. Call it only
    /// after Enables has passed.
    /// </summary>
    private float WeightFor(int flag) => (enableFlag & flag) != 0 ? weight : weight * ConfigPartRandom._.AffixRandom.weightReduceH;

    private bool CanGet(Part part, Category wanted, int flag)
    {
        if (!active || cate != wanted || !Enables(flag)) return false;
        // A part without dataPart skips the duplicate and group test.
        if (part.dataPart is { } data && (data.HasAffix(id) || data.HasAffixGroup(id))) return false;
        if (package != "" && !QXWorldData.permissions.HasAffixPackage(package)) return false;
        // A skill affix is judged by the part's skill list alone; others need each of their one or
        // two characters to be bearable.
        return isSkill
            ? part.skillInfoList.CanAdd(skillName!, 0)
            : CanBear(part, charType1, scope1) && (charType2 == CharType.None || CanBear(part, charType2, scope2));
    }

    /// <summary>
    /// Only the Self scope depends on the part; any other scope passes.
    /// </summary>
    private static bool CanBear(Part part, CharType type, CharScope scope) =>
        scope != CharScope.Self || CharAppliable.ApplyCheck(part, type, "");
}
