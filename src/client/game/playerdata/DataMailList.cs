namespace Game;

/// <summary>The player's mailbox. A login doesn't bring it: it is fetched when asked for, and whenever the server has new mail.</summary>
public class DataMailList
{
    public const string dataTarget = "mails";

    private const string newMailNotice = "mail.new";

    /// <summary>The ids of what the player has done away with: a fetch may be answered before the server has heard of that.</summary>
    private readonly HashSet<string> claimed = [], deleted = [];

    /// <summary>First what waits for the player, and the newest first.</summary>
    public List<DataMail> list { get; private set; } = [];

    public bool init { get; private set; }

    public bool HasCanDelete() => list.Exists(mail => mail.canDelete);
    public bool HasCanClaim() => list.Exists(mail => mail.canClaim);

    /// <summary>Listens for new mail until <see cref="Free"/>.</summary>
    public void Listen() => KestSocketIOClient.main.Living()?.RegisterEvent(newMailNotice, OnMailAdd);

    public void Free() => KestSocketIOClient.main.Living()?.UnregisterEvent(newMailNotice, OnMailAdd);
    public void OnMailAdd(SocketIOEvent notice) => DTRL_MailGet();

    public KestRequest DTRL_MailGet()
    {
        var request = DataAPI.Mail_Get();
        request.AddRspSucc(FilData);
        return request;
    }

    public void FilData(IKestRequest request)
    {
        if (request.dataRsp?[dataTarget] is not { } mails) return;
        try
        {
            list.Clear();
            mails.Each(record => list.Add(new DataMail(record)));
            list.RemoveAll(mail => deleted.Contains(mail.id));
            foreach (var mail in list.Where(mail => claimed.Contains(mail.id))) mail.claim = mail.open = true;
            list = [.. list.OrderBy(mail => mail.isDone).ThenByDescending(mail => mail.sendTime)];
            init = true;
        }
        catch (FormatException error)
        {
            GameClient.SetRspDataParseError("DataMailList.FillDataFromRsp", request, error.Message, error.StackTrace);
        }
    }

    public bool AS_Open(DataMail mail, Json req)
    {
        mail.open = true;
        req.Add("mailId", mail.id);
        return true;
    }

    public bool AS_Delete(DataMail mail, Json req)
    {
        req.Add("mailId", mail.id);
        Delete(mail);
        return true;
    }

    public bool AS_Claim(DataMail mail, Json req)
    {
        // A fetch makes the mails anew, so one that a screen has kept may have been claimed since under the same id.
        if (!mail.canClaim || list.Find(listed => listed.id == mail.id) is not { canClaim: true } current)
        {
            KestLog.Error("DataMailList.Claim: Exception to data control");
            return false;
        }
        req.Add("mailId", mail.id);
        current.claim = current.open = true;
        Claim(mail, req);
        return true;
    }

    /// <summary>False when there is none to delete.</summary>
    public bool AS_DeleteAll(Json req) => ForAll(mail => mail.canDelete, Delete, req);

    /// <summary>False when there is none to claim.</summary>
    public bool AS_ClaimAll(Json req) => ForAll(mail => mail.canClaim, mail => Claim(mail, req), req);

    private bool ForAll(Predicate<DataMail> fits, Action<DataMail> act, Json req)
    {
        var chosen = list.FindAll(fits);
        chosen.Reverse();
        var ids = chosen.Select(mail => mail.id).ToJson();
        chosen.ForEach(act);
        req.Add("mailIds", ids);
        return chosen.Count > 0;
    }

    private void Delete(DataMail mail)
    {
        list.RemoveAll(listed => listed.id == mail.id);
        deleted.Add(mail.id);
        mail.id = "";
    }

    private void Claim(DataMail mail, Json req)
    {
        claimed.Add(mail.id);
        mail.claim = mail.open = true;
        mail.attachments.ForEach(reward => reward.AS_ApplyAdd(req));
    }
}
