namespace Game;

/// <summary>One mail, perhaps with rewards to claim.</summary>
public class DataMail
{
    public const int MailType_Normal = 0;
    public const int MailType_System = 9;

    /// <summary>Empty once it is deleted.</summary>
    public string id;

    public string title, text, sender, senderId;
    public int type;

    /// <summary>When it was sent, when it expires, and from when on it counts.</summary>
    public DateTime sendTime, expirationTime, triggerVaildTime;

    public bool claim, open;

    /// <summary>Attachments of which this client can make nothing are left out.</summary>
    public RewardList attachments;

    public DataMail(Json record)
    {
        id = record.Text("id");
        title = record.Text("title");
        text = record.Text("text");
        sender = record.Text("sender");
        senderId = record.Text("senderId");
        type = record.Int("type");
        sendTime = record.Time("sendTimeTS");
        expirationTime = record.Time("expirationTimeTS");
        triggerVaildTime = KestJSONObjectReader.ReadDateTimeTS(record, "triggerValidTimeTS");
        claim = record.Field("claim").flag;
        open = record.Field("open").flag;
        attachments = [.. (record["attachments"]?.items ?? []).Select(RewardFactory.CreateFromJson).OfType<IReward>()];
    }

    public bool hasAttachments => attachments.Count > 0;
    public bool canClaim => hasAttachments && !claim;
    public bool canDelete => !canClaim;

    /// <summary>Nothing in it waits for the player.</summary>
    internal bool isDone => hasAttachments ? claim : open;

    /// <summary>Whether the player has no room for one of its rewards.</summary>
    public bool IsOverMaxLimit(out string err) => attachments.IsAnyOverMaxLimit(out err);
}
