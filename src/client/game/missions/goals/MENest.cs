namespace Game;

/// <summary>Lets a battle end with a conversation at the enemy's nest, on the panel "NestPanel" of its scene.</summary>
public sealed class MENest : MissionEvent
{
    private const float winDelay = 3;

    public SceneObject? nestPanel;

    private KestTimeScaleSetting? standstill;

    public override void OnStart(QXMissionList.Mission mission, string paramStr) => nestPanel = SceneObject.FindActive("NestPanel");

    public void OnEnemyBossDie()
    {
        standstill ??= KestTimeScaleManager.Pause();
        nestPanel.Living()?.SetActive(true);
    }

    public IEnumerator<Wait> GameOver()
    {
        OnGameStop();
        yield return Wait.Seconds(winDelay);
        QX2BattleMain.instance!.safeBox.GameWin();
    }

    public override void OnGameStop()
    {
        if (standstill is not null) KestTimeScaleManager.Resume(standstill);
        standstill = null;
    }
}
