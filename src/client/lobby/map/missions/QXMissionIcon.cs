/*
 * Shows a mission's state on its chapter map and opens its battle box on a tap. Reload reads the
 * parent's name and the star count and sets every visible part anew; it runs at the start, on each
 * later enabling and in the middle of a difficulty flip. The static clickDisable is shared by all
 * icons, so one open box or one flip holds back taps on every icon.
 */
namespace Game;

/// <summary>A mission on the map of its chapter, with its name and stars. The name of its parent is the mission's number.</summary>
public sealed class QXMissionIcon : MapMarker
{
    private const float blinkTime = 0.5f;
    private const float flipTime = 0.5f;

    private static readonly Color blue = new(0.3019608f, 0.8f, 1);
    private static readonly Color orange = new(1, 0.7f, 0);
    private static readonly Vector3 mooring = new(0, -400);

    /// <summary>Set while a mission's box is open, and while the icons flip.</summary>
    public static bool clickDisable;

    [Authored] public Sprite starOn = null!, starOff = null!;

    /// <summary>Holds the texts Name, Number and State, and Star0 to Star2.</summary>
    [Authored] public SceneObject goMissionInfo = null!;

    /// <summary>The marker of a passed mission, and that of the one to play.</summary>
    [Authored] public SpriteRenderer point = null!, pointTarget = null!;

    private bool _locked;
    /// <summary>
    /// Keeps the first OnEnable, which comes before OnStart, from loading the icon twice.
    /// </summary>
    private bool _start;

    static QXMissionIcon() => Engine.OnReset(() => clickDisable = false);

    /// <summary>0, the place of generated battles, for a node that has no number.</summary>
    public int missionId { get; private set; }

    public SceneLoad? m_Async { get; private set; }

    protected override bool isGuided => true;

    private SceneObject node => sceneObject.parent!;
    private int difficulty => QXUtils.GetChosenDifficulty(QXUtils.GetChapterId(missionId));
    private TextMesh missionName => goMissionInfo.Find("Name")!.Get<TextMesh>()!;
    private TextMesh missionNumber => goMissionInfo.Find("Number")!.Get<TextMesh>()!;
    /// <summary>
    /// Looked up on first use and then kept, so the three children must stay the same objects.
    /// </summary>
    private SpriteRenderer[] star => field ??= [StarAt("Star0"), StarAt("Star1"), StarAt("Star2")];

    private SpriteRenderer StarAt(string name) => goMissionInfo.Find(name)!.Get<SpriteRenderer>()!;

    protected override void OnStart()
    {
        Reload();
        _start = true;
    }

    protected override void OnEnable()
    {
        clickDisable = false;
        if (_start) Reload();
        QXDifficultChangeEvent.onDifficultChange += DifficultChange;
    }

    /// <summary>
    /// Takes back what OnEnable added; otherwise the event would go on calling a disabled icon, and
    /// call it twice after the next enabling.
    /// </summary>
    protected override void OnDisable() => QXDifficultChangeEvent.onDifficultChange -= DifficultChange;

    protected override void OnStep()
    {
        // The press timer stands still during a pause, so paused time doesn't count towards the
        // longest tap.
        if (!KestGlobal.pause) base.OnStep();
    }

    public void Reload()
    {
        goMissionInfo.Find("State")!.SetActive(false);
        missionNumber.text = "";
        // Named places are sorted out first, because int.Parse throws on a name that is no number.
        if (node.name is "Home" or "HardModeFlag" or "EndlessFlag" || node.name.StartsWith("Pirate", StringComparison.Ordinal)) ShowPlace();
        else ShowMission(int.Parse(node.name, Numbers.culture));
    }

    /// <summary>
    /// Leaves missionId at 0 and _locked at false, so a tap on a place passes the checks and asks
    /// for battle 0.
    /// </summary>
    private void ShowPlace()
    {
        missionName.text = KestLocalization.GetScene($"M{node.name}");
        foreach (var one in star) one.sceneObject.SetActive(false);
        if (node.name == "HardModeFlag") node.SetActive(!QXSetting.isHard);
    }

    private void ShowMission(int id)
    {
        missionId = id;
        var stars = QXWorldData.missionPass.GetStarCount(id, difficulty);
        // A negative count means locked, 0 open but not yet passed, and more than 0 passed. So 0
        // shows pointTarget, orange and AlienUnit, while 2 shows point, blue and HumanUnit.
        _locked = stars < 0;
        goMissionInfo.SetActive(!_locked);
        point.sceneObject.SetActive(stars > 0);
        pointTarget.sceneObject.SetActive(stars == 0);
        node.Find("AlienUnit")?.SetActive(stars < 1);
        node.Find("HumanUnit")?.SetActive(stars >= 1);

        var color = stars == 0 ? orange : blue;
        ShowStars(stars, color);
        Write(missionNumber, QXUtils.GetMissionIdStr(id).Replace("-", " - "), color);
        if (!_locked) Write(missionName, $"{KestLocalization.GetScene("Mission", $"M{id}")}\n", color);
    }

    private void ShowStars(int stars, Color color)
    {
        foreach (var (i, one) in star.Index())
        {
            // The blink loops without end, so it has to be killed before the star is set again, or
            // a mission passed since then would go on blinking.
            Tweens.Kill(one);
            one.sceneObject.SetActive(true);
            // With 2 stars, Star0 and Star1 are on and Star2 is off.
            one.sprite = i < stars ? starOn : starOff;
            one.color = color;
            if (stars == 0) Tweens.Fade(one, 0.5f, blinkTime).Loops(-1, Loop.ThereAndBack);
        }
    }

    private static void Write(TextMesh label, string text, Color color)
    {
        label.text = text;
        // Only the hue changes; the label keeps its own alpha.
        label.color = color.WithAlpha(label.color.a);
    }

    /// <summary>Turns over, and comes back as the mission of the other difficulty.</summary>
    public void DifficultChange()
    {
        clickDisable = true;
        Tweens.Kill(sceneObject);
        // The icon is swapped at width 0, where the change can't be seen. Taps are allowed again
        // from then on, while it is still unfolding.
        Tweens.ScaleX(sceneObject, 0, flipTime).Ease(Ease.OutQuart).OnDone(() =>
        {
            Reload();
            clickDisable = false;
            Tweens.ScaleX(sceneObject, 1, flipTime).Ease(Ease.OutQuart);
        });
    }

    protected override void OnTap(Vector2 screenPoint)
    {
        if (clickDisable || _locked) return;
        HoldCamera();
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickPlant);
        ShowBattleInfo();
        // The ship is sent to a point 400 units below the icon, so that it doesn't cover it.
        QXMissionMotherShipMove.Move(sceneObject.position + mooring);
    }

    public void ShowBattleInfo()
    {
        // 0 is let through, as it stands for generated battles.
        if (missionId < 0 || missionId > QXMissionDefine.misssionCount)
        {
            KestLog.Error($"非法的关卡名字:{missionId}");
            return;
        }
        var battle = new BattleEnterInfo { mode = QXGameMode.Mission, id = missionId, diffcult = difficulty };
        QXMsgBoxBattleInfo.ShowSubWindow(battle).SetCloseCallback(_ => clickDisable = false);
        // Set once the box has been opened; the callback above clears it on closing, and OnEnable
        // clears it when an icon comes back.
        clickDisable = true;
    }

    public IEnumerator<Wait> LoadScene(string levelName)
    {
        m_Async = KestResourceManager.instance!.LoadSceneAsync(levelName, SceneMode.Single);
        // When no load was begun, the routine ends at once.
        if (m_Async is not null) yield return Wait.For(m_Async);
    }
}
