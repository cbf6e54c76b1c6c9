namespace Game;

/// <summary>The kinds of generated battles.</summary>
public enum QXPirateMode { Pirate, Leave, Tower, MyTower, Merchant, MyMerchant }
