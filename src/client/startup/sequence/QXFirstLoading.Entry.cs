/*
 * Obtains entryInfo, which later stages use for the choice of server and the game's setup.
 * SetUpEntry prepares the debug settings and the background, FindEntry settles the address and
 * opens entryServer, and AskEntry queries it until TakeFinalAnswer accepts a reply or the tries
 * run out. Failures end in Stop, with a dialog except where the reason on the screen is enough.
 */
using static Game.QXFirstLoadingState;

namespace Game;

/// <content>Asks the entry server where all else is.</content>
public sealed partial class QXFirstLoading
{
    private const int mostEntryTries = 10;
    private const int entryTimeout = 5;

    private EntryServer entryServer = null!;
    private EntryInfo entryInfo = null!;

    private IEnumerable<Wait> SetUpEntry()
    {
        ClientDebugManager.AppConfigureInit();
        QXFirstLoadingEntryCtrl.Load(ClientDebugManager.debugEnable);
        ClientDebugManager.EnableDebugModeLockPanel(true);
        LoadBackground();
        progress = noProgress;
        yield return Wait.frame;
    }

    private IEnumerable<Wait> RequestEntry() => InTurn(FindEntry, AskEntry);

    private IEnumerable<Wait> FindEntry()
    {
        var url = EntryAddress.Configured(ClientDebugManager.entryURL);
        // An empty address means that none is configured, so the game starts a server of its own
        // and uses the address that one reports.
        if (url == "")
        {
            stateDesc = StateText("OwnServer");
            var own = EntryAddress.StartOwnServer();
            yield return Wait.Until(() => !own.isStarting);
            if (own.entryUrl is null) StopAndOfferReset("OwnServer", "OwnServer", own.failure);
            else LogStep("OwnServer");
            url = own.entryUrl ?? "";
        }
        KestLog.Debug($"EntryServer url = {url}");
        entryServer = GameSetup.OpenEntry(url, QXFirstLoadingEntryCtrl.IsPreview(), QXFirstLoadingEntryCtrl.IsRegression());
    }

    private IEnumerable<Wait> AskEntry()
    {
        for (var tries = 0; tries < mostEntryTries; tries++)
        {
            stateDesc = StateText("Connecting") + (tries == 0 ? "..." : "....");
            KestLog.Debug("EntryInfoRequest start");
            entryInfo = entryServer.GetEntryInfo(entryTimeout);
            yield return Wait.For(entryInfo);
            KestLog.Debug($"EntryInfoRequest end: rspState={entryInfo.rspState}, rspCode={entryInfo.rspCode}");
            GameSetup.TakeClientConfig(entryInfo);
            // True also for replies that end the start, so leaving the loop here doesn't mean
            // success; isGameStartError tells the difference.
            if (TakeFinalAnswer()) yield break;
            KestLog.Warning($"EntryInfoRequest fail,try again,errorCode={entryInfo.rspCode}");
            yield return Wait.frame;
        }
        // Reached only when all ten tries have failed; the last reply alone decides the text, so
        // an unreadable answer is told apart from a failed connection.
        if (entryInfo.rspCode == RspCodeBasic.RspDataParseError) StopAndOfferReset("EntryAnswer", "EntryAnswer", entryInfo.remark);
        else StopAndOfferReset("Connecting", "EntryConnect", $"{RspCodeBasic.GetMsg(entryInfo.rspCode)}({entryInfo.rspCode})");
    }

    /// <summary>False when another try might bring a better answer.</summary>
    private bool TakeFinalAnswer()
    {
        switch (entryInfo.rspCode)
        {
            case RspCodeBasic.Succ:
                UserGlobalServer.Create(entryInfo.userURL, GameClient.hostObject);
                LogStep("EntryInfo");
                return true;
            case RspCodeBasic.ClientError:
                Stop(RedReason(entryInfo.rspCode));
                return true;
            case RspCodeBasic.ClientVersionExpired:
                KestModalDialogManager.ShowWindow("MessageBoxFirstLoadingDownloadNewVerison");
                // The dialog carries the message, so the status text is left empty.
                Stop("");
                return true;
            default:
                return false;
        }
    }
}
