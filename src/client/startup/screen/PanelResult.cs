namespace Game;

/// <summary>The player's answer to a panel or a box of the start-up, which waits for it.</summary>
public abstract class PanelResult : IAwaitable
{
    public bool isDone;

    public bool keepWaiting => !isDone;
}

/// <summary>Done when an account is signed in.</summary>
public sealed class UserSignInResult : PanelResult;

/// <summary>Done when an account is signed in, or the player has chosen an agent to sign in with.</summary>
public sealed class UserAggregateSignInResult : PanelResult
{
    public bool userAgentSelected;
    public string userAgentPlatformName = "";
}

/// <summary>The entry that the player has chosen, or his wish to sign out.</summary>
public sealed class ServerSelectResult : PanelResult
{
    public string serverEntryId = "";
    public bool isSignOut;
}

/// <summary>The role that the player has chosen.</summary>
public sealed class UserSelectResult : PanelResult
{
    public string userId = "";
}
