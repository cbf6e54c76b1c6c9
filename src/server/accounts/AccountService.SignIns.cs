namespace Server;

/// <content>The verbs that find or make an account and answer with a login token.</content>
public sealed partial class AccountService
{
    private void AddSignIns(WebVerbs web)
    {
        OnSignIn(web, "newGuest", _ => Task.FromResult(accounts.CreateGuest()));
        OnSignIn(web, "newRegister", body => Register(accounts.CreateGuest, body));
        OnSignIn(web, "signIn", body => WithPassword(ByContact(body), body.Text("password"), body));
        OnSignIn(web, "saveSignIn", BySavedRecord);
        OnSignIn(web, "userAgentSignIn", body => Task.FromResult(ByAgent(body)));
        On(web, "socialPlatformSignIn", RefuseSocialPlatform);
    }

    private void OnSignIn(WebVerbs web, string verb, Func<Json, Task<Account>> identify) => On(web, verb, async body =>
    {
        var account = await identify(body);
        return Describe(account, accounts.SignIn(account, body.Text("deviceId")));
    });

    private Account ByContact(Json body) =>
        accounts.WithPhoneNumber(body.Text("phoneNumber")) ?? accounts.WithEmail(body.Text("email"))
        ?? throw new Refusal(RspCode.UserError_NoUser);

    private async Task<Account> BySavedRecord(Json body)
    {
        var account = Named(body);
        return account.isRegistered ? await WithPassword(account, body.Text("password"), body) : OfThisDevice(body);
    }

    /// <summary>Signs in by a game platform; this server can ask none, and believes only the test login that it was started with.</summary>
    private Account ByAgent(Json body)
    {
        var id = body.Text("userAgentId");
        Refusal.Unless(options.testLogin == $"{id}:{body.Text("userAgentLoginData")}", RspCode.UserError_UserAgentLoginCheckFail);
        return database.Transaction(() => accounts.WithAgentId(id) ?? accounts.Save(accounts.CreateGuest() with { agentId = id }));
    }

    /// <summary>Anybody can name a player of a social platform, and this server can ask none whether it is true.</summary>
    private static Task<Json> RefuseSocialPlatform(Json body) => throw new Refusal(RspCode.UserError_SocialPlatformError);

    private Json Describe(Account account, string loginToken)
    {
        var answer = new Json
        {
            { "id", account.gid },
            { "loginToken", proof.Wrap(loginToken) },
            { "isRegister", account.isRegistered },
            { "phoneNumber", account.phoneNumber ?? "" },
            { "email", account.email ?? "" },
            { "rnPass", account.ageBand is not null },
            { "rnAgeLimit", account.ageBand ?? SimpleAntiAddictionTool.AgeLimit_Adult },
            { "super", account.isSuper },
            { "robot", account.isRobot },
        };
        if (account.hasDebugMode) answer.Add("clientDebug", new Json { { "debugEnable", true }, { "devMode", true } });
        return answer;
    }
}
