/*
 * Sends the events of the player's own account. Login_Task builds its body with LoginBody and
 * passes the answer to TakeLogin; other requests go out at once through RTRequestManager, and
 * logout is a mere notice. Unlike the operations in DataAPI, a new name or picture is written to
 * the local user only in the success handler, so a refused change leaves no trace.
 */
namespace Game;

/// <summary>The events that concern the player's role itself: login, name, picture, logout and its end.</summary>
public static class UserAPI
{
    /// <summary>
    /// Read anew from ClientIdentity at each use, so no copy can go stale.
    /// </summary>
    private static DataUser record => ClientIdentity.record;

    public static Json GenLoginReqJson() => ClientIdentity.WithoutToken(record.robot, record.super);

    /// <summary>The first task of a login; its answer brings the token that all other events carry.</summary>
    public static ILoadTask Login_Task(KestSocketIOClient? ioClient) => new LoadTaskRequest(ioClient, "user.login", LoginBody, TakeLogin);

    public static KestRequest DataComplete() => GameClient.RTRequestManager.StartParallel("user.dataComplete", GameClient.GenReqJson());
    public static KestRequest Online() => GameClient.RTRequestManager.StartParallel("user.online", GameClient.GenReqJson());

    public static KestRequest NickNameModify(string nickName) =>
        Change("user.nickNameModify", body => body.Add(nameof(nickName), nickName)).AddRspSucc(_ => TakeName(nickName));

    public static KestRequest AvatarModify(string avatar) =>
        Change("user.avatarModify", body => body.Add(nameof(avatar), avatar)).AddRspSucc(_ => QXWorldData.user.avatar = avatar);

    /// <summary>
    /// Has no success handler here, so clearing local data after the answer is up to the caller.
    /// </summary>
    public static KestRequest Delete() => Change("user.remove");

    public static void LogOut()
    {
        if (record.id != "") GameClient.IOClient.Notice("user.logout", GameClient.GenReqJson());
    }

    private static Json LoginBody()
    {
        var body = GenLoginReqJson();
        // Added by hand because the envelope from GenLoginReqJson is made without a token.
        body.Add("loginToken", record.loginToken);
        body.Add("serverEntryId", DataUser.loginEntryInfo?.entryId ?? "");
        body.Add("lang", KestLocalization.languageName);
        body.Add("gid", record.gid);
        UserGlobalServer.SetCommon(body, record.password);
        body.Add("language", KestLocalization.languageName);
        // The format zz gives the signed offset in whole hours: +08 for UTC+8, and +05 for
        // UTC+5:30.
        body.Add("timeZone", DeviceClock.now.ToString("zz", Numbers.culture));
        if (record.useSocialPlatformLogin)
        {
            body.Add("socialPlatformType", record.socialPlatformType);
            body.Add("socialPlatformId", record.socialPlatformId);
        }
        body.Add("screenInfo", ScreenInfo());
        return body;
    }

    /// <summary>
    /// Formats with Numbers.culture instead of the device's current culture. A 1920 by 1080 screen
    /// that is safe throughout gives w=1920&amp;h=1080&amp;sx=0&amp;sy=0&amp;sw=1920&amp;sh=1080.
    /// </summary>
    private static string ScreenInfo()
    {
        var safe = Screen.safeArea;
        return string.Create(Numbers.culture,
            $"w={Screen.width}&h={Screen.height}&sx={safe.x}&sy={safe.y}&sw={safe.width}&sh={safe.height}");
    }

    private static void TakeLogin(IKestRequest login)
    {
        var answer = login.dataRsp!;
        // The id is taken over only for a new role whose answer holds one; otherwise the stored id
        // stays.
        if (KestJSONObjectReader.ReadBool(answer, "isNew") && answer["id"]?.text is { } id) DataUser.instance!.id = id;
        QXWorldData.user.Rsp_Login(answer);
    }

    /// <summary>A refusal is for the dialog to show, and no error of the game.</summary>
    private static KestRequest Change(string ev, Action<Json>? write = null)
    {
        var body = GameClient.GenReqJson();
        UserGlobalServer.SetCommon(body, "");
        write?.Invoke(body);
        return GameClient.RTRequestManager.StartKey(ev, body, allowError: true);
    }

    private static void TakeName(string nickName)
    {
        var user = QXWorldData.user;
        user.nickName = nickName;
        // Runs only after the server has accepted the name, so a refused one does not use up the
        // count.
        user.nickNameModifyCount--;
        user.nickNameFirstModified = true;
        if (record.isNormalUser) KestAppTool.AnalyticsEvent("UserNameModify", [new("gid", record.gid), .. RoleReport.Describe(record)]);
    }
}
