using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>The web service that signs players in and changes their accounts.</summary>
/// <remarks>A code from 100 to 199 makes a game forget its account, so it is given only where that is right.</remarks>
public sealed class AccountService(
    Database database, Accounts accounts, Roles roles, Passwords passwords, ClientProof proof, ServerOptions options)
{
    public const string path = "user/";

    private const int longestContact = 254;
    private const int digestLength = 32;

    public void AddTo(WebVerbs web)
    {
        AddSignIns(web);
        AddChanges(web);
    }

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

    private void AddChanges(WebVerbs web)
    {
        OnChange(web, "register", body => Register(() => OfThisDevice(body), body));
        OnChange(web, "passwordModify", ModifyPassword);
        OnChange(web, "removeGuest", RemoveGuest);
        OnChange(web, "debugModeApply", GrantDebugMode);
        OnChange(web, "debugModeCancel", body => Change(body, account => account with { hasDebugMode = false }));
        On(web, "realNameAuthenticate", body => Task.FromResult(CheckRealName(body)));
        On(web, "socialPlatformBind", RefuseSocialPlatform);
    }

    private void OnChange(WebVerbs web, string verb, Func<Json, Account> change) =>
        OnChange(web, verb, body => Task.FromResult(change(body)));

    private void OnChange(WebVerbs web, string verb, Func<Json, Task<Account>> change) => On(web, verb, async body =>
    {
        await change(body);
        return [];
    });

    private Account Change(Json body, Func<Account, Account> changed) =>
        database.Transaction(() => accounts.Save(changed(OfThisDevice(body))));

    /// <summary>Whoever knew the old password is signed out.</summary>
    private async Task<Account> ModifyPassword(Json body)
    {
        await WithPassword(OfThisDevice(body), body.Text("passwordOld"), body);
        var passwordHash = await HashNewPassword(body);
        return Change(body, account =>
        {
            accounts.SignOutOthers(account, body.Text("deviceId"));
            return account with { passwordHash = passwordHash };
        });
    }

    private Account RemoveGuest(Json body) => database.Transaction(() =>
    {
        var account = OfThisDevice(body);
        Refusal.Unless(account.isGuest, RspCode.UserError_StateError);
        roles.RemoveAllOf(account.gid);
        accounts.Remove(account.gid);
        return account;
    });

    /// <summary>A player gets debug mode for the asking only from the server that his own game has started.</summary>
    private Account GrantDebugMode(Json body)
    {
        Refusal.Unless(options.isChild, RspCode.GameError_NotQualified);
        return Change(body, account => account with { hasDebugMode = true });
    }

    /// <summary>There is no register to ask: a number of the right form passes, and only the age band is kept.</summary>
    private Json CheckRealName(Json body)
    {
        var idNumber = ReadStr(body, "rnIdNumber");
        var hasName = ReadStr(body, "rnRealName") != "";
        var band = hasName ? AgeBand.Of(idNumber, DateOnly.FromDateTime(DateTime.Today)) : null;
        if (band is null) return new Json { { "rnPass", false }, { "rnReason", "姓名或身份证号码无效" } };
        Change(body, account => account with { ageBand = band });
        return new Json { { "rnPass", true }, { "rnAgeLimit", band.Value } };
    }

    private void On(WebVerbs web, string verb, Func<Json, Task<Json>> handle) => web.Post(path + verb, (body, _) =>
    {
        proof.Check(body);
        return handle(body);
    });

    private Account Named(Json body) => accounts.Find(body.Text("id")) ?? throw new Refusal(RspCode.UserError_NoUser);

    /// <summary>The account that a request names, if it has signed in on the device from which the request comes.</summary>
    private Account OfThisDevice(Json body)
    {
        var account = Named(body);
        Refusal.Unless(accounts.KnowsDevice(account, body.Text("deviceId")), RspCode.UserError_DeviceIdUnmatch);
        return account;
    }

    private async Task<Account> WithPassword(Account account, string password, Json body)
    {
        await passwords.Check(account, password, accounts.KnowsDevice(account, body.Text("deviceId")));
        return account;
    }

    /// <summary>Hashing takes a moment, so it is never done while the database is held.</summary>
    private Task<string> HashNewPassword(Json body)
    {
        var digest = body.Text("password");
        Refusal.Unless(digest.Length == digestLength);
        return passwords.Hash(digest);
    }

    /// <summary>Makes a registered account of a guest, with a phone number, an e-mail address or both.</summary>
    private async Task<Account> Register(Func<Account> guest, Json body)
    {
        var phoneNumber = Contact(body, "phoneNumber", KestStringTool.IsPhoneNumber);
        var email = Contact(body, "email", KestStringTool.IsEmail);
        Refusal.Unless(phoneNumber is not null || email is not null);
        var passwordHash = await HashNewPassword(body);
        return database.Transaction(() =>
        {
            var account = guest();
            Refusal.Unless(!account.isRegistered, RspCode.UserError_StateError);
            Refusal.Unless(email is null || accounts.WithEmail(email) is null, RspCode.UserError_EmailUsed);
            Refusal.Unless(phoneNumber is null || accounts.WithPhoneNumber(phoneNumber) is null, RspCode.UserError_PhoneNumberUsed);
            return accounts.Save(account with { phoneNumber = phoneNumber, email = email, passwordHash = passwordHash });
        });
    }

    /// <returns>Null when the player has left it empty.</returns>
    private static string? Contact(Json body, string field, Func<string, bool> hasItsForm)
    {
        var text = body.Text(field);
        if (text == "") return null;
        Refusal.Unless(text.Length <= longestContact && hasItsForm(text));
        return text;
    }
}
