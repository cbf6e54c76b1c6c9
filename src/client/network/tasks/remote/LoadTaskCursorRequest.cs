/*
 * Begin asks from 0; TakePage handles each answer, passes the page to onDataFill and either
 * finishes or stores the next cursor and sets rspState back to NoStart. The next Update sees that
 * and asks again, so the pages are fetched one after the other. The size is read from the first
 * answer and kept.
 */
namespace Game;

/// <summary>Fetches a long list page by page; each answer tells the list's size and where the next page begins.</summary>
public class LoadTaskCursorRequest : RequestTask
{
    private const string module = "LoginTaskCursorRequest";

    private readonly Action<IKestRequest> onDataFill;
    /// <summary>
    /// Keeps Update from asking for a page before Begin has run, whatever rspState says.
    /// </summary>
    private bool hasBegun;
    private int askedFrom;

    public LoadTaskCursorRequest(KestSocketIOClient? ioClient, string ev, Func<Json> onCreateReq, Action<IKestRequest> onDataFill,
        Func<bool>? onReadyCheck = null) : this(null, ioClient, ev, onCreateReq, onDataFill, onReadyCheck)
    {
    }

    public LoadTaskCursorRequest(string? taskName, KestSocketIOClient? ioClient, string ev, Func<Json> onCreateReq,
        Action<IKestRequest> onDataFill, Func<bool>? onReadyCheck = null) : base(taskName, ioClient, ev, onCreateReq, onReadyCheck)
    {
        this.onDataFill = onDataFill;
        onRspSucc = _ => TakePage();
    }

    public int size { get; private set; } = -1;
    public int cursor { get; private set; } = -1;
    public bool finish { get; private set; }

    public override bool isStart => hasBegun;
    public override bool isComplete => finish || isRspFailOrError;
    public override bool isOK => finish && isRspOK;
    /// <summary>
    /// The cursor is -1 until the first page is taken, which the clamp turns into 0; 50 of 200
    /// gives 0.25.
    /// </summary>
    public override float progress => size > 0 ? Math.Clamp((float)cursor / size, 0, 1) : 0;

    public override void Update()
    {
        if (hasBegun && rspState == RspState.NoStart) AskFrom(cursor);
    }

    protected override void Begin()
    {
        hasBegun = true;
        finish = false;
        AskFrom(0);
    }

    protected override Json MakeBody()
    {
        var body = base.MakeBody();
        body.Set(nameof(cursor), askedFrom);
        return body;
    }

    private void AskFrom(int place)
    {
        askedFrom = place;
        Send($"req({module}): {eventName}");
    }

    private void TakePage()
    {
        if (size < 0) size = ReadCount(nameof(size));
        if (size < 0) return;
        Fill(onDataFill);
        finish = FailIfRejected();
        if (finish) return;
        // A page that leads no further would be asked for without end.
        cursor = ReadCount(nameof(cursor), least: Math.Min(askedFrom + 1, size));
        // With size 120 and a page asked from 100, the cursor must be at least 101, and 120
        // finishes. An empty list has size 0 and finishes with cursor 0. At -1 ReadCount has
        // already ended the task, so neither branch applies.
        if (cursor >= size) finish = true;
        else if (cursor >= 0) rspState = RspState.NoStart;
    }

    /// <summary>One that is missing or too small fails the task, and gives -1.</summary>
    private int ReadCount(string name, int least = 0)
    {
        var count = KestJSONObjectReader.ReadInt(dataRsp, name, -1);
        if (count >= least) return count;
        End(RspState.Error, RspCode.RspDataParseError);
        KestLog.MError(module, $"cursor data is invalid, taskName={taskName},rspData{Secrets.Mask(dataRsp)}");
        return -1;
    }
}
