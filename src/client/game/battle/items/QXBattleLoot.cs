namespace Game;

/// <summary>What is dropped and earned in one battle.</summary>
public class QXBattleLoot(bool isBattleQX)
{
    public readonly bool isBattleQX = isBattleQX;

    /// <summary>Nothing drops; so it is until the tables of drops are there.</summary>
    public bool disableDrop = true;

    /// <summary>How many points units must leave for the next drop, by the seconds of battle.</summary>
    public KestXmlValueGrowthFloat? pointForDrop;

    /// <summary>Null for a battle without good luck.</summary>
    public ConfigGoodLuckDrop? goodLuckDrop;

    /// <summary>The money that the battle's drops and payments are measured by.</summary>
    public int questMoneyBase { get; set; }

    /// <summary>The content level of the battle.</summary>
    public int CLevel;
}
