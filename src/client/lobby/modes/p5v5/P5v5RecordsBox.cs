using KestNetwork;

namespace Game;

/// <summary>Lists the player's battles of five against five, the latest first; or only the attacks that are news to him.</summary>
public sealed class P5v5RecordsBox : KestModalDialog
{
    [Authored] public KestRequestWaitingController rwController = null!;
    [Authored] public SceneObject prefabRow = null!;
    [Authored] public SceneObject nodeList = null!;

    /// <summary>Seen while the list is empty.</summary>
    [Authored] public SceneObject goEmpty = null!;

    public static void ShowWindow()
    {
        if (KestModalDialogManager.ShowWindow("MessageBoxP5v5Records") is P5v5RecordsBox box) box.Load();
    }

    /// <summary>Tells him of attacks on his published fleet; the server then knows that he has heard of them.</summary>
    public static void ShowAttacks(DataP5v5RecordList attacks)
    {
        if (KestModalDialogManager.ShowWindow("MessageBoxP5v5Attacks") is not P5v5RecordsBox box) return;
        box.rwController.SkipAndShow();
        box.StartRoutine(box.List(attacks));
        DataAPI.P5v5Record_DefenceNoticeAck(attacks, null);
    }

    protected override void OnLateStep() => goEmpty.SetActive(nodeList.children.Count == 0);

    private void Load() => rwController.StartRequest(DataAPI.P5v5Record_Get(), answer =>
    {
        var records = new DataP5v5RecordList();
        records.FillDataFromRsp(answer);
        StopRoutines();
        if (shown) StartRoutine(List(records));
        return new(succ: true);
    });

    /// <summary>A row builds its opponent, so each takes a frame.</summary>
    private IEnumerator<Wait> List(DataP5v5RecordList records)
    {
        foreach (var row in nodeList.children.ToArray()) Destroy(row);
        for (var i = records.Count - 1; i >= 0; i--)
        {
            SceneObject.Instantiate(prefabRow, nodeList).Get<QXP5v5RecordItemPanel>()!.Init(records[i]);
            yield return Wait.frame;
        }
    }
}
