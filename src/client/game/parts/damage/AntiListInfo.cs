using static Game.CharType;

namespace Game;

/// <summary>Works out the bonuses against target classes from the damage type and the characteristics of a part.</summary>
public sealed class AntiListInfo
{
    /// <summary>The percentages that each flag of a damage type brings, by class of target.</summary>
    private static readonly float[][] damageTypeList =
    [
        [0, 0, 0, 0, 0, 0, 0, 0],
        [100, 0, 0, 0, 0, 0, 0, 0],
        [0, 100, 0, 0, 0, 0, 0, 0],
        [0, 0, 100, 0, 0, 0, 0, 0],
        [0, 0, 0, 100, 0, 0, 0, 0],
        [0, 0, 0, 0, 100, 0, 0, 0],
        [0, 0, 0, 0, 0, 100, 0, 0],
        [0, 0, 0, 0, 0, 0, 100, 0],
        [0, 0, 0, 0, 0, 0, 0, 100],
        [0, 0, 0, 0, -25, -50, 0, 0], // Kinetic
        [0, 0, 0, 0, -25, -50, -50, 50], // Energy
        [0, 0, 0, 0, -25, -50, 0, -50], // Explosive
        [-25, -25, -25, -25, -50, -50, 75, 0], // Particle
        [25, 25, 25, 25, 25, -50, 0, 0], // Quantum
    ];

    private static readonly Dictionary<DamageType, float[]> _baseCache = [];

    /// <summary>The talent raises an attack only against those classes that it is made for.</summary>
    private static readonly (DamageType flag, CharType type)[] talentGains =
    [
        (DamageType.AntiMini, WeaponAntiMini), (DamageType.AntiLight, WeaponAntiLight),
        (DamageType.AntiMiddle, WeaponAntiMiddle), (DamageType.AntiHeavy, WeaponAntiHeavy),
    ];

    public readonly PartAttributePercentArrayAnti anti = new(0);

    public int length => AntiList.length;

    public void Clear() => anti.Clear();
    public void LoadBase(DamageType damageType) => BaseOf(damageType).CopyTo(anti.baseArray, 0);

    /// <summary>For skills, whose records take no characteristics.</summary>
    public static void ApplyDefaultBase(AntiList list, DamageType damageType) => BaseOf(damageType).CopyTo(list.antiList, 0);

    private static float[] BaseOf(DamageType damageType)
    {
        if (_baseCache.TryGetValue(damageType, out var known)) return known;
        var sum = new float[AntiList.length];
        for (var flag = 0; flag < damageTypeList.Length; flag++)
        {
            if (!damageType.HasFlag((DamageType)(1 << flag))) continue;
            for (var i = 0; i < sum.Length; i++) sum[i] += damageTypeList[flag][i];
        }
        _baseCache[damageType] = sum;
        return sum;
    }

    public void LoadChar(Part part) => LoadChar(part, WeaponAntiMini, WeaponAntiAllHull);
    public void LoadCharSkill(Part part) => LoadChar(part, SkillAntiMini, SkillAntiAllHull);

    /// <summary>The types follow each other in the order of the classes.</summary>
    private void LoadChar(Part part, CharType first, CharType allHulls)
    {
        for (var i = 0; i < AntiList.length; i++) anti.LoadChar(part, i, first + i, i < (int)DefenceType.Building ? allHulls : None);
    }

    /// <summary>Simple units also gain from a talent of their player.</summary>
    public void LoadCharSimpleUnit(Part part, DamageType damageType)
    {
        var learnt = part.sceneObject.Get<Unit>() is { playerId: 1 } opponent ? opponent.player.talentTech : QXWorldData.talentTech;
        if (learnt is not null && QXTalentTechDefine.Get(QXTalentTechType.CommonAntiDamageAdd) is { } talent)
        {
            var gain = talent.value * learnt.GetTech(QXTalentTechType.CommonAntiDamageAdd);
            foreach (var (flag, type) in talentGains)
                if (damageType.HasFlag(flag)) part.charList.Add(Talent(type, gain));
        }
        LoadChar(part);
    }

    private static Characteristic Talent(CharType type, float gain) =>
        new(TalentTechCharProvider.inst, type, gain, CharScope.Global, TalentTechCharProvider.Remark(), -1, "");

    public void Apply(AntiList list)
    {
        for (var i = 0; i < AntiList.length; i++) list[i] = anti.GetTotal(i);
    }

    public void ToInfoText(PartInfoCollector pi)
    {
        if (anti.valid) pi.Add(anti, false);
    }
}
