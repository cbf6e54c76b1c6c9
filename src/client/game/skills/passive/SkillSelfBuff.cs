namespace Game;

/// <summary>Keeps the buff that its table names on its own unit.</summary>
public class SkillSelfBuff : BuffKeepingSkill
{
    [Param("buff")] public string buffTypeName = "";

    protected override Buff? GiveBuff() => Buff.CreateAndAdd(unit, this, buffTypeName, BuffGetMode.SkillPassive);
}
