namespace Game;

/// <summary>Somebody speaks during a battle, until the player has won it once; the event's line tells what.</summary>
public class MEDialog() : TutorialEvent("")
{
    /// <summary>By line: the panel that speaks, its avatar, the key of text and sound, and the seconds that it stays.</summary>
    public int[] avatorPanelId = [];

    public int[] avatorId = [];
    public string[] key = [];
    public float[] delayTime = [];

    protected override bool fadesAtStop => false;
    protected override string logModule => Numbers.Text(QXBattle.missionId);

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        var fields = paramStr.Split(',');
        tutorialStateName = fields[1];
        if (isWanted)
        {
            avatorPanelId = [.. fields[2].Split('/').Select(Numbers.ParseInt)];
            avatorId = [.. fields[3].Split('/').Select(Numbers.ParseInt)];
            key = fields[4].Split('/');
            delayTime = [.. fields[5].Split('/').Select(Numbers.ParseFloat)];
        }
        base.OnStart(mission, paramStr);
    }

    protected override IEnumerator<Wait> Progress()
    {
        yield return Wait.Seconds(1);
        for (var i = 0; i < avatorPanelId.Length; i++)
        {
            var isNew = i == 0 || avatorPanelId[i] != avatorPanelId[i - 1];
            dialogMain.PlayDialog(avatorPanelId[i], avatorId[0], key[i], delayTime[i] * 0.5f, true, isNew);
            Voice(Enums.Parse<QXAudio>(key[i]));
            yield return RealSeconds(delayTime[i]);
        }
        yield return Wait.Until(dialogMain.IsComplete);
        dialogMain.HideAll(true);
    }
}
