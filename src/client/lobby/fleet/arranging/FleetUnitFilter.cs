namespace Game;

/// <summary>Which of the standard units a list shows.</summary>
public enum FleetUnitFilter
{
    Light, Middle, Heavy, SkillPoint, None,
}
