using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>Lets an account that has signed in play one of its roles, which it creates at the first time.</summary>
public sealed class LoginEvents(Accounts accounts, Roles roles, Sessions sessions)
{
    /// <summary>Stands for the id of a role that doesn't exist yet.</summary>
    private const string newRole = "__new__";

    /// <summary>What lists all that there is of its kind, also what the player doesn't have.</summary>
    private static readonly string[] fullLists = ["genericUnits", "playerItems", "playerPermissions", "playerRenowns", "playerStates"];

    private static readonly string[] userFields =
        ["nickName", "avatar", "nickNameModifyCount", "nickNameFirstModified", "createTimestamp", "createEntryId"];

    public void AddTo(GameEvents events)
    {
        events.OnAnybody("user.login", Login);
        events.On("user.logout", call => sessions.End(call.role.id));
    }

    private Json Login(Json body, Connection connection)
    {
        var account = accounts.SignedIn(body.Text("gid"), body.Text("loginToken")) ?? throw new Refusal(RspCode.TokenError);
        var id = body.Text("id");
        var role = id == newRole ? Create(account, body) : Open(account, id);
        role.data.Set(nameof(role.language), LanguageOf(body));
        PlayTime.Begin(role);
        roles.Save(role);
        var answer = role.Copy(userFields);
        answer.Add("id", role.id);
        answer.Add("isNew", id == newRole);
        answer.Add("super", account.isSuper);
        answer.Add("robot", account.isRobot);
        answer.Add("token", sessions.Begin(role.id, connection));
        return answer;
    }

    private Role Create(Account account, Json body)
    {
        // A game that has missed the answer asks again. Only robots have several roles.
        if (!account.isRobot && roles.Of(account.gid) is [var created, ..]) return created;
        var data = Roles.NewData();
        var name = Names.In(LanguageOf(body), data.Text("nickName"));
        data.Set("nickName", name);
        data["playerBase"]!.Set("nickName", name);
        data.Set("createTimestamp", DateTime.Now.ToTimestamp());
        data.Set("createEntryId", ReadStr(body, "serverEntryId"));
        return roles.Create(account.gid, data);
    }

    private static string LanguageOf(Json body) => ReadStr(body, "language");

    private Role Open(Account account, string id)
    {
        var role = roles.Find(id) ?? throw new Refusal(RspCode.UserError_NoUser);
        Refusal.Unless(role.gid == account.gid || account.isSuper, RspCode.UserError_UserRoleDenied);
        AddYoungerEntries(role);
        return role;
    }

    /// <summary>The game counts on all that its tables have being listed, also what they got after the role was made.</summary>
    private static void AddYoungerEntries(Role role)
    {
        var starter = Roles.NewData();
        foreach (var list in fullLists)
        {
            var listed = new EntryList(role.data.Ensure(list, Json.Array()));
            foreach (var entry in starter.Items(list)) listed.FindOrAdd(entry);
        }
    }
}
