namespace Game;

/// <summary>What a reward or a cost consists of.</summary>
public enum RewardClazz
{
    Account, Blueprint, PlayerItem, PlayerCollection, TopUpPoint, PlayerRenown, PlayerPermission, PlayerTicket, Inventory, PlayerBaseExp,
    Part, Driver, CustomUnit, PassPoint,
    _Error = 99,
}
