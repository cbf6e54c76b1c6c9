namespace Game;

/// <summary>A row that shows one battle against another player, and keeps that player for as long as it does.</summary>
public abstract class OpponentRow : Component
{
    [Authored] public SceneObject? goWinBackground;
    [Authored] public SceneObject? goLoseBackground;
    [Authored] public Button? buttonDelete;

    public DataPVPRecord? pvpRecord { get; private set; }

    /// <summary>The opponent, as he was in that battle.</summary>
    public PlayerData? player { get; private set; }

    protected override void OnCreate() => buttonDelete.Living()?.clicked.Add(OnClickDelete);

    protected override void OnDisable() => Free();

    public void Free()
    {
        player?.ClearSourceList();
        (player, pvpRecord) = (null, null);
    }

    public void OnClickDelete()
    {
        var record = pvpRecord;
        Free();
        if (record is not null) Delete(record);
        Destroy(sceneObject);
    }

    /// <summary>Has the server forget a record.</summary>
    protected virtual void Delete(DataPVPRecord record) { }

    /// <summary>Shows how a battle ended, and returns its opponent; null for a damaged one.</summary>
    /// <param name="load">Fills a participant from the description of his fleet.</param>
    protected PlayerData? Meet(DataPVPRecord record, Action<PlayerData, Json?> load)
    {
        Free();
        pvpRecord = record;
        player = PlayerData.Opponent(opponent => load(opponent, record.oppPVPFleetData));
        goWinBackground.Living()?.SetActive(record.isWin);
        goLoseBackground.Living()?.SetActive(!record.isWin);
        return player;
    }
}
