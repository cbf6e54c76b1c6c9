namespace Game;

/// <summary>What vouches for the player: the game's own account, a game platform's login, or a social platform.</summary>
public enum UserLoginMode
{
    Normal, UserAgent, SocialPlatform,
}
