namespace Game;

/// <summary>Lists all the player's cruise battles against others, and lets him delete them.</summary>
public sealed class QXCruisePVPRecordMainPanel : CruiseRecordWindow
{
    public const string subWindowName = "CruisePVPRecord";

    private const float growTime = 0.1f;
    private const float rowTime = 0.05f;

    [Authored] public SceneObject goWaiting = null!;

    /// <summary>Says that there are no records.</summary>
    [Authored] public SceneObject goEmpty = null!;
    [Authored] public Button buttonDeleteAll = null!;

    /// <summary>The loading or deleting that the window last asked for.</summary>
    private KestRequest? request;

    public static DataCruisePVPRecordList pvpRecordList { get; } = [];

    public static QXCruisePVPRecordMainPanel ShowSubWindow() =>
        new SubWindow<QXCruisePVPRecordMainPanel>(subWindowName, "MessageBoxCruisePVPRecord", "$Default").Open(null).Init();

    public QXCruisePVPRecordMainPanel Init()
    {
        StopRoutines();
        ClearRows();
        StartRoutine(Load());
        return this;
    }

    public void OnClickDeleteAll()
    {
        request = DataAPI.CruisePVPRecord_Delete(pvpRecordList);
        if (request is null) return;
        FullScreenBlockController.ShowCommonRspWaitingScreen(request);
        request.AddRspSucc(_ =>
        {
            if (!Alive(this) || !shown) return;
            StopRoutines();
            ClearRows();
            Exit(ModalDialogExitCode.Close);
        });
    }

    // Rows delete their records by themselves, so the last one can go at any time.
    protected override void OnStep()
    {
        var isWaiting = request is { isWaitingOrNoStart: true };
        buttonDeleteAll.interactable = !isWaiting && pvpRecordList.Count > 0;
        goEmpty.SetActive(!isWaiting && pvpRecordList.Count == 0);
    }

    private IEnumerator<Wait> Load()
    {
        goWaiting.SetActive(true);
        buttonDeleteAll.interactable = false;
        pvpRecordList.Clear();
        request = DataAPI.CruisePVPRecord_Get();
        request.AddRspSucc(pvpRecordList.FillDataFromRsp);
        yield return Wait.For(request);
        goWaiting.SetActive(false);
        foreach (var record in pvpRecordList.ToArray())
        {
            AddRow<QXCruisePVPRecordItemPanel>(growTime).Init(record);
            yield return Wait.RealSeconds(rowTime);
        }
    }
}
