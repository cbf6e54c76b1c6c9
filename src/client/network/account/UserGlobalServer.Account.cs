/*
 * Sends the account verbs for the account in the login record and, where a verb changes the
 * account, repeats that change locally. Register, PasswordModify and Bind go through Change, which
 * hands a closure to the request's success handler, so the closure's fields stay as they were when
 * the request fails. RealNameAuthenticate takes its values from the reply instead, through
 * ReadRealName. Both ways end with a Save of the shared record behind user.
 */
using static Game.KestJSONObjectReader;

namespace Game;

/// <content>The verbs that change the account which is signed in.</content>
public sealed partial class UserGlobalServer
{
    /// <summary>Gives a guest a name and a password, with which he can sign in on any device.</summary>
    public static KestStdWebServiceRequest Register(string phoneNumber, string email, string password) =>
        Change("register", password, Contact(phoneNumber, email), () =>
        {
            user.password = password;
            user.phoneNumber = phoneNumber;
            user.email = email;
            user.isRegister = true;
        });

    /// <summary>
    /// The new password travels as the common password field and the old one beside it. A guest is
    /// turned away here, before anything is sent.
    /// </summary>
    public static KestStdWebServiceRequest PasswordModify(string password, string passwordOld) => user.isRegister
        ? Change("passwordModify", password, new Json { { "passwordOld", passwordOld } }, () => user.password = password)
        : new KestStdWebServiceRequestDataCheckError("PasswordModify when user is not registered");

    /// <summary>Lets the service check the player's name; without an answer the check counts as pending.</summary>
    public static KestStdWebServiceRequest RealNameAuthenticate(string? realName, string? idNumber, Action? onServerCheckSucc,
        Action<string>? onServerCheckFail, Action? onServerCheckInPending)
    {
        var fields = new Json();
        AddUnlessEmpty(fields, "rnRealName", realName);
        AddUnlessEmpty(fields, "rnIdNumber", idNumber);
        var request = Send("realNameAuthenticate", GenReqJsonVersionWithoutToken(), user.password, fields);
        request.AddRspFail(_ => onServerCheckInPending?.Invoke()).AddRspSucc(_ =>
        {
            // Has to run before the callbacks are chosen, because user.rnPass below is the value
            // it has just read and saved.
            ReadRealName(request.dataRsp);
            if (user.rnPass) onServerCheckSucc?.Invoke();
            else onServerCheckFail?.Invoke(ReadStr(request.dataRsp, "rnReason"));
        });
        return request;
    }

    public static KestStdWebServiceRequest Bind(string socialPlatformType, string socialPlatformId)
    {
        // UsePlatform is evaluated before the verb is sent, so the record already names the
        // platform while the answer is pending. That is why the failure handler below clears it.
        var request = Change("socialPlatformBind", "", UsePlatform(socialPlatformType, socialPlatformId), () =>
        {
            user.socialPlatformBindUserId = socialPlatformId;
            user.socialPlatformBind = true;
            // Only a guest switches to signing in by platform; a registered account keeps its
            // login mode.
            if (!user.isRegister) user.loginMode = UserLoginMode.SocialPlatform;
        });
        request.AddRspFail(_ => ClearPlatform());
        return request;
    }

    /// <summary>
    /// These three verbs only send. They attach no handler, so reacting to the answer is up to the
    /// caller.
    /// </summary>
    public static KestStdWebServiceRequest RemoveGuest() => Send("removeGuest", GenReqJsonVersionWithoutToken(), "");
    public static KestStdWebServiceRequest DebugModeApply() => Send("debugModeApply", GenReqJsonVersionWithoutToken(), "");
    public static KestStdWebServiceRequest DebugModeCancel() => Send("debugModeCancel", GenReqJsonVersionWithoutToken(), "");

    /// <summary>Sends a verb, and makes and saves the same change in the login record once the service has confirmed it.</summary>
    private static KestStdWebServiceRequest Change(string verb, string password, Json fields, Action change)
    {
        var request = Send(verb, GenReqJsonVersionWithoutToken(), password, fields);
        request.AddRspSucc(_ =>
        {
            // The change comes before Save, otherwise the saved record would still hold the old
            // values.
            change();
            user.Save();
        });
        return request;
    }

    private static void ReadRealName(Json? reply)
    {
        // The present name and number are passed as fallbacks, so a reply without them keeps what
        // was stored. rnPass and rnAgeLimit get no fallback and follow the reply alone.
        user.rnRealName = ReadStr(reply, "rnRealName", user.rnRealName);
        user.rnIdNumber = ReadStr(reply, "rnIdNumber", user.rnIdNumber);
        user.rnPass = ReadBool(reply, "rnPass");
        user.rnAgeLimit = ReadInt(reply, "rnAgeLimit");
        user.Save();
    }
}
