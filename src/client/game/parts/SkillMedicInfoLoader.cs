namespace Game;

/// <summary>Builds the heal record of a healing skill from its table, its attributes and its part.</summary>
public static class SkillMedicInfoLoader
{
    public static MedicInfo LoadMedicInfo(Skill skill) => CreateMedicInfo(skill);
    public static MedicInfo CreateMedicInfo(Skill skill) => throw new NotImplementedException();
    public static void ApplySkillMedicChar(Skill skill, MedicInfo medicInfo, int baseUnitMedic, int baseShieldMedic, int baseArmorMedic) => throw new NotImplementedException();
}
