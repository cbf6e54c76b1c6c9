namespace Game;

/// <summary>What those who help a player need in order to find his role and his device.</summary>
/// <remarks>With a guest's device id anybody could play his role, so only its fingerprint is told, which is what the server has.</remarks>
internal static class SupportInfo
{
    internal static string Of(DataUser user)
    {
        var agent = user.useUserAgentLogin ? $"AgentId = {user.userAgentId}\n" : "";
        var server = QXWorldData.user is { init: true } role ? role.serverDebugInfo : "NULL";
        var device = KestSecurity.Fingerprint(Device.id);
        return $"{agent}UserId = {user.id}\nServerId = {server}\nDeviceId = {device}\nDeviceModel = {Device.model}\n";
    }
}
