namespace Game;

/// <summary>Marks the text that tells how base skills are cast; it is the same for all of them.</summary>
public class QX2GenericInfo_SkillCastDescText : InfoText;
