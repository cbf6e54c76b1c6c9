namespace Game;

/// <summary>The numbers of one skill, from its table, its grant and its unit. A detailed load keeps the share of every source for the texts.</summary>
public sealed partial class SkillAttr
{
    public const int CooldownFactor = 100;

    /// <summary>The raw parameters of the skill's table.</summary>
    public KestXmlParam info = new();

    public int attackCount;
    public int attackCountBase;
    public int attackCountCharAdd;
    public float duration;
    public float durationBase;
    public float durationCharAdd;
    public float cooldown;
    public float cooldownBase;
    public float cooldownCharSubValue;
    public int cooldownCharSubPoint;
    public float cooldownCharSubPointPercent;

    public void Load(SkillInfo skillInfo, Unit? unit, bool detail) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();

    /// <summary>The final value.</summary>
    public float Get(string name, float defaultValue) => throw new NotImplementedException();

    public float GetBase(string name) => throw new NotImplementedException();
    public float GetBase1(string name) => throw new NotImplementedException();
    public float GetLevelUp1(string name) => throw new NotImplementedException();
    public float GetStarUp1(string name) => throw new NotImplementedException();
    public float GetLevelUp(string name) => throw new NotImplementedException();
    public float GetStarUp(string name) => throw new NotImplementedException();
    public float GetChar(string name) => throw new NotImplementedException();
    public float GetCharNormal(string name) => throw new NotImplementedException();
    public float GetSP(string name) => throw new NotImplementedException();
    public float GetSA(string name) => throw new NotImplementedException();
    public float GetPowerLeft(string name) => throw new NotImplementedException();
    public float GetSpecialUp1(string name) => throw new NotImplementedException();
    public float GetSpecialAddPercent(string name) => throw new NotImplementedException();
    public float GetSpecial(string name) => throw new NotImplementedException();
    public float GetLimit(string name) => throw new NotImplementedException();
}
