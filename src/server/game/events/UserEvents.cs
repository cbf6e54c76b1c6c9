using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>What a player does with his role itself: its name, its picture, its end.</summary>
public sealed class UserEvents(Accounts accounts, Roles roles, Sessions sessions)
{
    public void AddTo(GameEvents events)
    {
        events.On("user.dataComplete", _ => { });
        events.On("user.online", _ => { });
        events.On("user.nickNameModify", Rename);
        events.On("user.avatarModify", call => call.role.data.Set("avatar", ReadName(call.body, "avatar")));
        events.On("user.remove", Remove);
    }

    private void Rename(GameCall call)
    {
        var data = call.role.data;
        var name = ReadName(call.body, "nickName");
        var renamesLeft = ReadInt(data, "nickNameModifyCount");
        Refusal.Unless(renamesLeft > 0, RspCode.GameError_NotQualified);
        Refusal.Unless(!roles.IsNameTaken(name), RspCode.UserError_NickNameUsed);
        data.Set("nickName", name);
        data.Set("nickNameModifyCount", renamesLeft - 1);
        data.Set("nickNameFirstModified", true);
        data["playerBase"]?.Set("nickName", name);
    }

    /// <summary>When its owner removes an account's last role, the account goes too and frees its phone number and address.</summary>
    private void Remove(GameCall call)
    {
        var isOwner = accounts.Find(call.role.gid) is { } owner && accounts.KnowsDevice(owner, call.body.Text("deviceId"));
        roles.Remove(call.role.id);
        if (isOwner && roles.Of(call.role.gid) is []) accounts.Remove(call.role.gid);
        sessions.End(call.role.id);
    }

    private static string ReadName(Json body, string field)
    {
        var name = body.Text(field);
        Refusal.Unless(!string.IsNullOrWhiteSpace(name) && Names.IsPresentable(name));
        return name;
    }
}
