namespace Game;

/// <summary>The sections of the lobby, in the order of their buttons.</summary>
public enum LobbyMainLabel { Guild, Base, World, Fleet, Shop }
