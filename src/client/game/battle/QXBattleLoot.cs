namespace Game;

/// <summary>What is dropped and earned in one battle.</summary>
public partial class QXBattleLoot(bool isBattleQX)
{
    public readonly bool isBattleQX = isBattleQX;
}
