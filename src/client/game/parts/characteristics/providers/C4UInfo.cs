/*
 * Collects the gains that a unit passes on to other units and turns them into characteristics with
 * this object as their provider. The public sums are filled from outside, and ApplyToCharList then
 * builds charList from them. Clear empties both the sums and the list, so it has to come before a
 * new round of collecting.
 */
namespace Game;

/// <summary>What a unit's parts give to the units that it creates, or to all units of its player.</summary>
public sealed class C4UInfo(C4UType type, Unit unit) : ICharProvider
{
    public readonly C4UType type = type;
    public readonly Unit unit = unit;
    public float hpAddPercent;
    public float defenceAddPercent;
    public float shieldHpAddPercent;
    public float shieldDefenceAddPercent;
    public float weaponAttackAddPercent;
    public int skillLevelAdd;
    public int levelAdd;
    public readonly List<Characteristic> charList = [];

    public string Remark() => "C4U." + type;

    public void Clear()
    {
        charList.Clear();
        hpAddPercent = 0;
        defenceAddPercent = 0;
        shieldHpAddPercent = 0;
        shieldDefenceAddPercent = 0;
        weaponAttackAddPercent = 0;
        skillLevelAdd = 0;
        levelAdd = 0;
    }

    /// <summary>Turns the collected gains into characteristics.</summary>
    public void ApplyToCharList()
    {
        // Starting from an empty list keeps a second call from doubling the entries.
        charList.Clear();
        Add(CharType.HpAddPercent, hpAddPercent);
        Add(CharType.DefenceAddPercent, defenceAddPercent);
        Add(CharType.ShieldHpAddPercent, shieldHpAddPercent);
        Add(CharType.ShieldDefenceAddPercent, shieldDefenceAddPercent);
        Add(CharType.WeaponAttackAddPercent, weaponAttackAddPercent);
        Add(CharType.SkillLevelAdd, skillLevelAdd);
        Add(CharType.CommonLevelAdd, levelAdd);
        // Registers with the player only for All, and only if some gain was above 0.
        if (type == C4UType.All && charList.Count > 0) unit.player.globalChars.AddC4UAll(this);
    }

    private void Add(CharType charType, float gain)
    {
        // Sums of 0 or less leave no entry.
        if (gain > 0) charList.Add(new Characteristic(this, charType, gain, CharScope.Global, Remark(), -1, ""));
    }

    public int GetLevel() => 1;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderName() => $"{KestLocalization.Get("CharRemark", Remark())}:{unit.unitName}";
    public int GetQuality() => 0;
}
