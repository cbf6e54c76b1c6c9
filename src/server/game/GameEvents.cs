using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>
/// The events that the game's socket takes. Each is stored whole before it is acknowledged, or refused and changes nothing.
/// </summary>
public sealed class GameEvents(Database database, Roles roles, Sessions sessions)
{
    /// <summary>Records and other entries in the body of one request. The game sends 355 when it sells a full store of parts.</summary>
    private const int mostEntries = 5000;

    private readonly Dictionary<string, Func<Json, Connection, Json>> handlers = [];

    /// <summary>An event that has to carry the token of its role. Its change records are applied before its handler runs.</summary>
    public void On(string name, Action<GameCall> handle) => OnAnybody(name, (body, _) =>
    {
        var call = new GameCall(name, body, Authenticate(body));
        Refusal.Unless(body.items.Sum(value => Math.Max(value.count, 1)) <= mostEntries);
        var isAction = Ledger.Apply(call);
        handle(call);
        if (isAction) roles.SaveAction(call.role);
        else roles.Save(call.role);
        return call.answer;
    });

    /// <summary>An event that needs no login.</summary>
    /// <param name="handle">Gives the fields of the answer.</param>
    public void OnAnybody(string name, Func<Json, Connection, Json> handle) => handlers.Add(name, handle);

    public Json Handle(string? name, Json? body, Connection from) => Answers.Of(name ?? "", () =>
    {
        var handle = handlers.GetValueOrDefault(name ?? "");
        Refusal.Unless(handle is not null && body is { kind: JsonKind.Object });
        return database.Transaction(() => handle(body, from));
    });

    private Role Authenticate(Json body)
    {
        var id = ReadStr(body, "id");
        Refusal.Unless(sessions.IsValid(id, ReadStr(body, "token")), RspCode.TokenError);
        return roles.Find(id) ?? throw new Refusal(RspCode.UserError_NoUser);
    }
}
