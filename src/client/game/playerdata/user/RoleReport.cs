namespace Game;

/// <summary>What analytics are told of the player when his name or his level has changed.</summary>
internal static class RoleReport
{
    /// <remarks>The agent's id stands in the list twice; analytics know it in this form.</remarks>
    internal static KestAnalyticsParameter[] Describe(DataUser login)
    {
        var role = QXWorldData.user;
        return
        [
            new("userId", login.id),
            new("userAgentId", login.userAgentId),
            new("socialPlatformType", login.socialPlatformType),
            new("socialPlatformId", login.socialPlatformId),
            new("userAgentId", login.userAgentId),
            new("userName", role.nickName),
            new("userLevel", QXWorldData.playerBase.level),
            new("serverId", role.serverEntryId),
            new("serverName", role.serverEntryName),
            new("vipLevel", QXWorldData.topUp.vipLevel),
            new("createTimestamp", role.createTime.ToTimestamp()),
        ];
    }
}
