namespace Game;

/// <summary>The branches of the research tree.</summary>
public enum QXTalentTechClassify
{
    HeavyUnit, LightUnit, MiddleUnit, Common,
}
