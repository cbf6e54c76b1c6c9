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

    public void Clear() => throw new NotImplementedException();
    public void ApplyToCharList() => throw new NotImplementedException();

    public int GetLevel() => 1;
    public int GetStar() => 0;
    public int GetPotential() => 0;
    public string GetCharProviderName() => throw new NotImplementedException();
    public int GetQuality() => 0;
}
