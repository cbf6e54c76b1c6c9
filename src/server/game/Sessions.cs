using System.Collections.Concurrent;

namespace Server;

/// <summary>
/// The logins of the moment. A role has one session: a new login ends the one before, whose game would go on with stale data.
/// </summary>
public sealed class Sessions
{
    private readonly ConcurrentDictionary<string, (string token, Connection connection)> byRole = [];

    /// <returns>The token that the role's events have to carry.</returns>
    public string Begin(string roleId, Connection connection)
    {
        var token = Tokens.NewSecret();
        byRole[roleId] = (token, connection);
        return token;
    }

    public void End(string roleId) => byRole.TryRemove(roleId, out _);

    public bool IsValid(string roleId, string token) =>
        byRole.TryGetValue(roleId, out var session) && Tokens.AreEqual(session.token, token);

    /// <summary>Tells a role's game something, if it is there.</summary>
    public void Push(string roleId, string name, Json body)
    {
        if (byRole.TryGetValue(roleId, out var session)) session.connection.Push(name, body);
    }
}
