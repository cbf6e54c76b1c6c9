namespace Server;

/// <summary>Tells an account that has signed in which roles it has here, before it logs in with one.</summary>
public sealed class RoleQuery(Accounts accounts, Roles roles)
{
    public const string path = "lite/";

    public void AddTo(WebVerbs web) => web.Post(path + "query/user/baseInfo", List);

    private Json List(Json body)
    {
        var account = accounts.SignedIn(body.Text("gid"), body.Text("loginToken")) ?? throw new Refusal(RspCode.TokenError);
        var found = roles.Of(account.gid);
        // To the game even an empty list means that there are roles.
        return found.Count == 0 ? [] : new Json { { "userBaseInfos", Json.Array(found.Select(Describe)) } };
    }

    private static Json Describe(Role role) =>
        new() { { "id", role.id }, { "nickName", role.nickName }, { "avatar", role.avatar }, { "playerBaseLevel", role.level } };
}
