namespace Game;

/// <summary>Which characteristics a tech grants, and to whom.</summary>
public sealed record QXTalentTechFuncDefine(CharType[] chars, DefenceType[] defenceType, string[] name, QXTalentTechFuncTarget target);
