namespace Game;

/// <summary>The screen of a battle of two fleets: a countdown, then the clock, and how many ships each side has left.</summary>
public abstract class FleetBattlePlayUI : Component
{
    private const float countdown = 3;

    [Authored] public Text textTime = null!;
    [Authored] public Text textStartTimer = null!;
    [Authored] public Text textFleetName1 = null!;
    [Authored] public Text textFleetName2 = null!;

    /// <summary>Seconds since the battle began.</summary>
    public float startTimer;

    public string fleetName1 = "";
    public string fleetName2 = "";

    private (int own, int enemy)? shownCounts;
    private int? shownSecond;

    protected abstract (string own, string enemy) fleetNames { get; }

    protected override void OnCreate() => textTime.text = textStartTimer.text = "";

    public void Init() => (fleetName1, fleetName2) = fleetNames;

    public void SetFleetInfo(int count1, int count2)
    {
        if (shownCounts == (count1, count2)) return;
        shownCounts = (count1, count2);
        textFleetName1.text = $"{fleetName1}\n{Numbers.Text(count1)}";
        textFleetName2.text = $"{fleetName2}\n{Numbers.Text(count2)}";
    }

    protected override void OnStep()
    {
        if (!QXBattle.initBattleOK) return;
        startTimer += Time.step;
        var isCounting = startTimer <= countdown;
        // The countdown's seconds are kept below 0, so that they differ from those of the clock.
        var second = isCounting ? (int)MathF.Floor(startTimer - countdown) : (int)QXBattle.gameTimer;
        if (second == shownSecond) return;
        shownSecond = second;
        textStartTimer.sceneObject.SetActive(isCounting);
        if (isCounting) textStartTimer.text = Numbers.Text(-second);
        else textTime.text = $"{Numbers.Text(second / 60)}:{Numbers.Text(second % 60)}";
    }
}
