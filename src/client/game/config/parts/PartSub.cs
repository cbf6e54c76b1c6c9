namespace Game;

/// <summary>What a slot accepts: the finer kinds of parts.</summary>
public enum PartSub
{
    _Error, MainFrame, WeaponHeavy, WeaponLight, ModuleSkill, ShieldGen, ArmorLeft, ArmorRight, ArmorBack, ModuleNormal, __Count, __Bind__,
}
