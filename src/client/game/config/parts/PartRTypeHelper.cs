namespace Game;

/// <summary>Which random kind a part belongs to, and which parts fit a group of slots.</summary>
public static class PartRTypeHelper
{
    /// <summary>The random kind of each <see cref="PartSub"/>.</summary>
    public static readonly PartRType[] subToFragmentType =
    [
        PartRType._Error, PartRType._MainFrame, PartRType.WeaponHeavy, PartRType.WeaponLight, PartRType.ModuleSkill, PartRType.ShieldGen,
        PartRType.Armor, PartRType.Armor, PartRType.Armor, PartRType.ModuleNormal,
    ];

    /// <summary>What each <see cref="SlotLayer"/> holds.</summary>
    public static readonly PartSub[][] slotLayerToSub =
    [
        [PartSub.WeaponHeavy, PartSub.WeaponLight],
        [PartSub.ModuleNormal],
        [PartSub.ModuleSkill],
        [PartSub.ArmorBack, PartSub.ArmorLeft, PartSub.ArmorRight, PartSub.ShieldGen],
        [],
    ];

    public static PartRType SubToRandomType(PartSub sub) => subToFragmentType[(int)sub];
    public static PartSub[] SlotLayerToSub(SlotLayer slotLayer) => slotLayerToSub[(int)slotLayer];
}
