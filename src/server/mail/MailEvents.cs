using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>What a player does with his mail, and the two things that the server sends him: gifts for beginners, and salvage.</summary>
public sealed class MailEvents(Sessions sessions)
{
    private const string giftsSent = "giftsSent";

    public void AddTo(GameEvents events)
    {
        events.On("mails.get", call => call.answer.Add("mails", new Mailbox(call.role).Read(call.body.Text("langFile"))));
        events.On("mails.open", call => new Mailbox(call.role).Open(call.body.Text("mailId")));
        events.On("mails.claim", call => new Mailbox(call.role).Claim(call.body.Text("mailId")));
        events.On("mails.delete", call => new Mailbox(call.role).Delete(call.body.Text("mailId")));
        events.On("mails.claimAll", call => ForEachNamed(call, new Mailbox(call.role).Claim));
        events.On("mails.deleteAll", call => ForEachNamed(call, new Mailbox(call.role).Delete));
        events.On("newUserMailGift.require", SendGift);
        events.On("parts.resolveStarUpSQ", SendSalvage);
    }

    private static void ForEachNamed(GameCall call, Action<string> act)
    {
        foreach (var id in call.body.Texts("mailIds")) act(id);
    }

    /// <summary>The game asks when the next gift is due; however often it asks, each is sent once.</summary>
    private void SendGift(GameCall call)
    {
        var number = ReadInt(call.role.data, giftsSent) + 1;
        if (!Mailbox.HasLetter($"Gift{number}")) return;
        call.role.data.Set(giftsSent, number);
        new Mailbox(call.role).Post($"Gift{number}");
        Announce(call.role);
    }

    // The game doesn't book this material. It comes by mail, since a silent gain would make the game's old values wrong.
    private void SendSalvage(GameCall call)
    {
        var mailbox = new Mailbox(call.role);
        foreach (var material in call.body.Items("partCosts").Select(Salvage.Of).OfType<Json>())
            mailbox.Post("Salvage", Json.Array(material));
        Announce(call.role);
    }

    private void Announce(Role role) => sessions.Push(role.id, "mail.new", new Json());
}
