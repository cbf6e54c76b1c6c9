namespace Game;

/// <summary>What those who help a player need in order to find his role and his device.</summary>
internal static class SupportInfo
{
    internal static string Of(DataUser user)
    {
        var agent = user.useUserAgentLogin ? $"AgentId = {user.userAgentId}\n" : "";
        var server = QXWorldData.user is { init: true } role ? role.serverDebugInfo : "NULL";
        return $"{agent}UserId = {user.id}\nServerId = {server}\nDeviceId = {Device.id}\nDeviceModel = {Device.model}\n";
    }
}
