namespace Game;

/// <summary>The sign of the settlements on a map: it has a dot when money waits, and says so when there are none yet.</summary>
public sealed class QXWorldMapSettlement : MapMarker
{
    [Authored] public ToDoTipsPoint toDoTipsPoint = null!;

    protected override void OnStart() => toDoTipsPoint.Show(ToDoCheckSettlement);

    public static ToDoTipsType ToDoCheckSettlement() =>
        GameClient.isLoginOK && QXWorldData.settlement!.HasMoneyAmount() ? ToDoTipsType.Normal : ToDoTipsType.None;

    /// <summary>The sign opens nothing itself; buttons and the menu lead to the page.</summary>
    public static void EnterSettlement() { }

    protected override void OnTap(Vector2 screenPoint)
    {
        if (!QXWorldData.settlement!.HasSettlement())
        {
            Refuse(KestLocalization.GetScene("SettlementLocked"), screenPoint);
            return;
        }
        HoldCamera();
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
    }
}
