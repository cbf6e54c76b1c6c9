namespace Server;

/// <summary>Somebody who can sign in. A guest has no password: he can only come back on the device on which he began.</summary>
public sealed record Account(string gid)
{
    public string? phoneNumber { get; init; }
    public string? email { get; init; }

    /// <summary>As <see cref="PasswordHash"/> makes it.</summary>
    public string? passwordHash { get; init; }

    /// <summary>The player's id at the game platform that vouches for him.</summary>
    public string? agentId { get; init; }

    /// <summary>All that is kept of a real-name check; null before it is passed.</summary>
    public int? ageBand { get; init; }

    public bool hasDebugMode { get; init; }

    /// <summary>May play the roles of others. Only whoever runs the server gives this, in the database.</summary>
    public bool isSuper { get; init; }

    /// <summary>May have several roles. It is given in the database too.</summary>
    public bool isRobot { get; init; }

    public bool isRegistered => passwordHash is not null;
    public bool isGuest => !isRegistered && agentId is null;
}
