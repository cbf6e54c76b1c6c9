namespace Game;

/// <summary>How a tech tells which units gain by it.</summary>
public enum QXTalentTechFuncTarget
{
    DefenceType, NameMatch,
}
