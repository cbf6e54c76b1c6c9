using static Game.KestJSONObjectReader;

namespace Server;

/// <content>The verbs that change an account; each has to come from a device on which it has signed in.</content>
public sealed partial class AccountService
{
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
}
