namespace Game;

/// <summary>Keeps the place of a login bridge that can't be made, and lets nobody in.</summary>
internal sealed class MissingUserAgent(string className) : KestUserAgentBase
{
    public override void Login(string lastLoginId) => callbacks.onLoginFail?.Invoke($"Type not found: {className}");
}
