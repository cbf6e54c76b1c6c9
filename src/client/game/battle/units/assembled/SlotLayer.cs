namespace Game;

/// <summary>The groups of slots that the unit editor shows one at a time.</summary>
public enum SlotLayer
{
    Weapon, Module, ModuleSkill, Defence, None,
}
