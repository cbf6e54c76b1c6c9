namespace Server;

/// <summary>Stand-in: somebody who can sign in.</summary>
public sealed record Account(string gid, bool isSuper, bool isRobot);

/// <summary>Stand-in: knows nobody yet.</summary>
public sealed class Accounts
{
    public Account? SignedIn(string gid, string loginToken) => null;
}
