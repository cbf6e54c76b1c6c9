/*
 * Signs an account in by one of several verbs and fills the login record from the answer. The
 * public verbs call SignInBy, which sends the request, sets the check that an answer has to pass,
 * and attaches SignedIn for success and onFail for failure. SignedIn drops the credentials of the
 * other login modes, copies the reply through ReadAccount and saves. TokenOf serves both the check
 * and ReadAccount, which relies on the check having accepted the reply.
 */
using System.Security.Cryptography;
using static Game.KestJSONObjectReader;

namespace Game;

/// <content>The verbs that end with a signed-in account. A password is always the digest of what was typed.</content>
public sealed partial class UserGlobalServer
{
    public static KestStdWebServiceRequest NewGuest() => SignInBy("newGuest", UserLoginMode.Normal, "");

    public static KestStdWebServiceRequest NewRegister(string phoneNumber, string email, string password) =>
        SignInBy("newRegister", UserLoginMode.Normal, password, Contact(phoneNumber, email));

    public static KestStdWebServiceRequest SignIn(string phoneNumber, string email, string password)
    {
        user.loginMode = UserLoginMode.Normal;
        // On failure the recorded password is blanked, since SaveSignIn would otherwise send it
        // the next time.
        return SignInBy("signIn", UserLoginMode.Normal, password, Contact(phoneNumber, email), onFail: () => user.password = "");
    }

    public static KestStdWebServiceRequest SocialPlatformSignIn(string socialPlatformType, string socialPlatformId)
    {
        // Mode and platform enter the record before the answer is known, so onFail has to take
        // both back.
        user.loginMode = UserLoginMode.SocialPlatform;
        user.password = "";
        return SignInBy("socialPlatformSignIn", user.loginMode, "", UsePlatform(socialPlatformType, socialPlatformId), onFail: () =>
        {
            user.loginMode = UserLoginMode.Normal;
            ClearPlatform();
        });
    }

    public static KestStdWebServiceRequest UserAgentSignIn(string userAgentPlatformName, string userAgentId, string loginData)
    {
        user.loginMode = UserLoginMode.UserAgent;
        user.password = "";
        user.userAgentId = userAgentId;
        user.userAgentPlatformName = userAgentPlatformName;
        user.userAgentLoginData = loginData;
        var fields = new Json
        {
            { "userAgentId", userAgentId }, { "userAgentLoginData", loginData }, { "userAgentPlatfromName", userAgentPlatformName },
        };
        return SignInBy("userAgentSignIn", user.loginMode, "", fields, retryPause: 0.1f, onFail: ClearAgent);
    }

    /// <summary>Signs in again with what the login record has kept.</summary>
    public static KestStdWebServiceRequest SaveSignIn()
    {
        user.loginMode = UserLoginMode.Normal;
        // The body that SignInBy starts from has no account id, so the saved one is added here.
        // The stricter check below compares the reply with this same field.
        var fields = new Json { { "id", user.gid } };
        // A pause of 0 is not null, so Send still chooses PostRetry over a single Post; it only
        // passes 0 as the pause.
        var request = SignInBy("saveSignIn", user.loginMode, user.password, fields, retryPause: 0,
            onFail: () => user.password = user.id = "");
        // Another id would replace the saved one, which is a guest's only way to his role.
        request.check = reply => ReadStr(reply, "id") == fields.Text("id") && TokenOf(reply) is not null;
        return request;
    }

    /// <summary>
    /// Mode and password are captured when the verb is sent, so SignedIn records what the service
    /// was asked with, even if the record has changed meanwhile.
    /// </summary>
    private static KestStdWebServiceRequest SignInBy(string verb, UserLoginMode mode, string password, Json? fields = null,
        float? retryPause = null, Action? onFail = null)
    {
        var request = Send(verb, GenReqJsonVersionWithoutIdToken(), password, fields, retryPause);
        request.check = reply => ReadStr(reply, "id") != "" && TokenOf(reply) is not null;
        request.AddRspSucc(_ => SignedIn(mode, password, request.dataRsp!)).AddRspFail(_ => onFail?.Invoke());
        return request;
    }

    /// <summary>Null when the answer has none, or one under the key of another deployment.</summary>
    private static string? TokenOf(Json reply)
    {
        try
        {
            // Text that is not valid hex and a failed decryption both end as null, so the check
            // can refuse the reply instead of throwing. Other exceptions pass through.
            return ReadStr(reply, "loginToken") is { Length: > 0 } hex ? SecurityCfg.DecryptMainKey(hex) : null;
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }

    private static void SignedIn(UserLoginMode mode, string password, Json reply)
    {
        user.loginMode = mode;
        user.signInSucc = true;
        user.password = password;
        // Only the credentials of the mode in use survive: Normal clears both sets, SocialPlatform
        // keeps the platform, and UserAgent keeps the agent.
        if (mode != UserLoginMode.SocialPlatform) ClearPlatform();
        if (mode != UserLoginMode.UserAgent) ClearAgent();
        ReadAccount(reply);
        ClientDebugManager.Load(reply["clientDebug"]);
        user.Save();
    }

    private static void ReadAccount(Json reply)
    {
        user.gid = ReadStr(reply, "id");
        // The ! rests on the request's check, which has already found a token in this reply.
        user.loginToken = TokenOf(reply)!;
        user.isRegister = ReadBool(reply, "isRegister");
        user.phoneNumber = ReadStr(reply, "phoneNumber");
        user.email = ReadStr(reply, "email");
        user.rnPass = ReadBool(reply, "rnPass");
        user.rnRealName = ReadStr(reply, "rnRealName");
        user.rnIdNumber = ReadStr(reply, "rnIdNumber");
        // Without it a minor would count as an adult on every device but the one on which he proved his name.
        user.rnAgeLimit = ReadInt(reply, "rnAgeLimit", user.rnAgeLimit);
        user.super = ReadBool(reply, "super");
        user.robot = ReadBool(reply, "robot");
        user.lastLoginEntryId = ReadStr(reply, "lastLoginServerEntryId");
    }
}
