/*
 * Adds the names that a request brings to one of two lists in the role's userState, each name
 * once, so that a repeated request changes nothing.
 */
namespace Server;

/// <summary>Remembers which dialogs and tutorials a player has been through.</summary>
public static class UserStateEvents
{
    public static void AddTo(GameEvents events)
    {
        events.On("userState.dialogAdd", call => Remember(call, "dialogAdd", "dialog"));
        events.On("userState.tutorialAdd", call => Remember(call, "tutorialAdd", "tutorial"));
    }

    private static void Remember(GameCall call, string record, string list)
    {
        // Both userState and the list must exist already; neither is made here.
        var known = call.role.data["userState"]![list]!;
        foreach (var name in call.body.All(record).Select(added => added.Text("name")))
            if (known.items.All(entry => entry.text != name)) known.Add(name);
    }
}
