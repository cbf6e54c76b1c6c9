using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>
/// A role's mails. Each names a letter of "Letters.json", and gets its words in the language of the game that fetches it.
/// </summary>
public sealed class Mailbox(Role role)
{
    private const string fallbackLanguage = "english";

    private static readonly TimeSpan keptFor = TimeSpan.FromDays(365);
    private static readonly Json letters = Json.Parse(BuiltIn.Text("Letters.json"));

    private readonly EntryList mails = new(role.data.Ensure("mails", Json.Array()));

    public static bool HasLetter(string name) => letters.Has(name);

    /// <param name="attachments">Null for those that the letter always has.</param>
    public void Post(string letter, Json? attachments = null)
    {
        var now = DateTime.Now;
        mails.Add(new Json
        {
            { "id", Tokens.NewId() },
            { "letter", letter },
            { "type", DataMail.MailType_System },
            { "senderId", "" },
            { "sendTimeTS", now.ToTimestamp() },
            { "expirationTimeTS", (now + keptFor).ToTimestamp() },
            { "open", false },
            { "claim", false },
            { "attachments", attachments ?? letters.Field(letter).Field("attachments") },
        });
    }

    // Those that have expired are only hidden: the clock may be wrong.
    private IEnumerable<Json> valid => mails.items.Where(mail => ReadDateTimeTS(mail, "expirationTimeTS") >= DateTime.Now);

    public int unopenedCount => valid.Count(mail => !ReadBool(mail, "open"));

    /// <summary>The mails with their words in a language.</summary>
    public Json Read(string language) => Json.Array(valid.Select(mail => Worded(mail, language)));

    public void Open(string id) => mails.Entry(id).Set("open", true);
    public void Delete(string id) => mails.Remove(mails.Entry(id));

    /// <summary>Only ticks the mail off: the change records of the same request bring its attachments.</summary>
    public void Claim(string id)
    {
        var mail = mails.Entry(id);
        Refusal.Unless(!ReadBool(mail, "claim"), RspCode.GameError_DataNeedUpdate);
        mail.Set("claim", true);
        mail.Set("open", true);
    }

    private static Json Worded(Json mail, string language)
    {
        var worded = mail.Clone();
        var translations = letters[mail.Text("letter")]!.Field("words");
        var words = translations[language] ?? translations.Field(fallbackLanguage);
        foreach (var field in words.fields) worded.Set(field, words[field]!);
        return worded;
    }
}
