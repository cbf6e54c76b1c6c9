/*
 * Fetches, opens, claims and deletes mail. Fetching goes through Guard and SendKey, while the
 * changes are queued and leave their work to the mails list.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>The mailbox.</content>
public static partial class DataAPI
{
    /// <summary>
    /// A request from Guard is returned in place of the fetch. The body names language and language
    /// file, so the answer can depend on both.
    /// </summary>
    public static KestRequest Mail_Get() => Guard() ?? SendKey("mails.get", Body(body =>
    {
        body.Add("lang", KestLocalization.languageName);
        body.Add("langFile", KestLocalization.langFileName);
    }));

    public static KestRequest Mail_Open(DataMail dataMail) => Queue("mails.open", body => mails.AS_Open(dataMail, body));
    public static KestRequest Mail_Delete(DataMail dataMail) => Queue("mails.delete", body => mails.AS_Delete(dataMail, body));

    public static KestRequest? Mail_Claim(DataMail dataMail) =>
        Queue("mails.claim", body => mails.AS_Claim(dataMail, body), Refusal.NoRequest);

    /// <summary>Null when there is nothing to delete.</summary>
    public static KestRequest? Mail_DeleteAll() => Queue("mails.deleteAll", mails.AS_DeleteAll, Refusal.Quiet);

    /// <summary>Null when there is nothing to claim.</summary>
    public static KestRequest? Mail_ClaimAll() => Queue("mails.claimAll", mails.AS_ClaimAll, Refusal.Quiet);
}
