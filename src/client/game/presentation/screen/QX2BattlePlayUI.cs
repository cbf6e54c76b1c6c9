namespace Game;

/// <summary>
/// What the player sees and touches in a lane battle: the bases' health, the clock, the quest, and the buttons that send units.
/// </summary>
public sealed class QX2BattlePlayUI : Component
{
    private const float slideTime = 0.25f;

    /// <summary>Seconds until the bars of the bases step aside for the first time.</summary>
    private const float hpPanelRest = 3;

    /// <summary>Seconds before the end from which on the clock blinks.</summary>
    private const int lastSeconds = 60;

    private const float blinkTime = 0.4f;

    /// <summary>How far the quest slides to the side, and for how many seconds its first text and later ones are seen before.</summary>
    private const float slideWay = 500, firstRest = 5, laterRest = 3;

    private static readonly Color blink = new(1, 0.92156863f, 0.015686275f);

    /// <summary>The bar with the buttons, which lies on a canvas of its own.</summary>
    [Authored] public SceneObject uiBottom = null!;

    [Authored] public Text textHp = null!;
    [Authored] public Text textEnemyHp = null!;
    [Authored] public Image imageMyHpBar = null!;
    [Authored] public Image imageEnemyHpBar = null!;

    /// <summary>Holds both bars; it steps aside while nobody hurts a base.</summary>
    [Authored] public SceneObject hpPanel = null!;

    [Authored] public float hpEndPos = -100;

    [Authored] public Text textTime = null!;

    /// <summary>The weather in space, for as long as it lasts.</summary>
    [Authored] public Text? textHazard;

    /// <summary>One for each place of the build list.</summary>
    [Authored] public List<QX2BattleUnitButton> buttonUnits = [];

    [Authored] public QX2BattleSkillButton buttonSkill = null!;
    [Authored] public QX2BattleCustomUnitButton buttonCustomUnit = null!;

    /// <summary>By lane.</summary>
    [Authored] public List<QX2ChannelArea> channelAreas = [];

    /// <summary>Seen only when a unit of the build list costs skill points.</summary>
    [Authored] public List<SceneObject> skillPointPanel = [];

    /// <summary>For testers: what the opponent thinks of the lanes.</summary>
    [Authored] public Text? textAnalysis;

    [Authored] public Text textQuestInfo = null!;

    /// <summary>Lanes on which nothing can be dropped.</summary>
    public readonly bool[] channelAreasDisable = new bool[3];

    public QX2PlayerBuilding player0Building = null!;

    /// <summary>The quest text stays in sight.</summary>
    public bool questInfoAutoHideDisable;

    private readonly NumberText clock = new(':');
    private Tween hpMoveLeave;
    private bool _isBaseAudioBePlayed;
    private string _lastQuestInfo = "";

    /// <summary>The first text has had its time; from now on changes are shown.</summary>
    private bool _showQuestInfo;

    private float _questXPos;

    static QX2BattlePlayUI() => Engine.OnReset(() => instance = null);

    public static QX2BattlePlayUI? instance { get; private set; }

    private static QX2BattleMain main => QX2BattleMain.instance!;
    private SceneObject quest => textQuestInfo.sceneObject;

    protected override void OnCreate() => instance = this;

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    public void Hide()
    {
        if (instance == null) instance = this;
        Show(false);
    }

    private void Show(bool yes)
    {
        uiBottom.SetActive(yes);
        sceneObject.SetActive(yes);
    }

    /// <summary>Begins to show a battle that has been set up.</summary>
    public void Init(QX2PlayerBuilding building, BaseSkill? skill, int faction)
    {
        Show(true);
        _isBaseAudioBePlayed = false;
        for (var i = 0; i < buttonUnits.Count; i++) buttonUnits[i].Init(building, i, faction);
        player0Building = building;
        buttonSkill.Init(building, skill, faction);
        buttonCustomUnit.Init(building, faction);
        for (var i = 0; i < channelAreas.Count; i++)
        {
            channelAreas[i].channelIdx = i;
            channelAreas[i].Hide();
        }
        imageMyHpBar.fillAmount = imageEnemyHpBar.fillAmount = 1;
        if (!HasSkillPointUnits(building))
            foreach (var panel in skillPointPanel) panel.SetActive(false);
        ShowHazard();
        BeginQuest();
        hpMoveLeave = Tweens.MoveLocalX(hpPanel, hpEndPos, slideTime).Delay(hpPanelRest).Keep();
    }

    private static bool HasSkillPointUnits(QX2PlayerBuilding building)
    {
        for (var i = 0; i < building.unitBuildPoint.Count; i++)
            if (building.unitBuildSkillPoint[i] > building.unitBuildPoint[i]) return true;
        return false;
    }

    /// <summary>Weather lasts from the first to the last second of a battle.</summary>
    private void ShowHazard()
    {
        if (textHazard == null) return;
        var weather = main.missionEvents.OfType<EnvironmentEvent>().FirstOrDefault();
        textHazard.sceneObject.SetActive(weather is not null);
        if (weather is not null) textHazard.text = KestLocalization.GetScene("Hazard", weather.GetType().Name);
    }

    /// <summary>Lets the lanes be seen, none of them lit.</summary>
    public void ShowChannelAreas()
    {
        for (var i = 0; i < channelAreas.Count; i++)
            if (!channelAreasDisable[i]) channelAreas[i].Show();
    }

    public void HideChannelAreas()
    {
        for (var i = 0; i < channelAreas.Count; i++)
            if (!channelAreasDisable[i]) channelAreas[i].Hide();
    }

    /// <summary>Drops what is chosen on the other buttons.</summary>
    public void ClearState(QX2BattleUnitButton? exclude)
    {
        foreach (var button in buttonUnits)
            if (button != exclude) button.ClearState();
    }

    /// <summary>Takes back all that the player has chosen or is dragging.</summary>
    public void EndDrags()
    {
        ClearState(exclude: null);
        buttonSkill.EndDrag();
        buttonCustomUnit.EndDrag();
    }

    protected override void OnStep()
    {
        ShowBases();
        ShowQuest();
        ShowClock();
        if (textAnalysis != null && textAnalysis.sceneObject.activeSelf) textAnalysis.text = main.enemyAi.ToText();
    }

    private void ShowBases()
    {
        var (own, enemy) = (main.baseHulls[0], main.baseHulls[1]);
        if (own != null)
        {
            if (ShowBase(own, imageMyHpBar, textHp)) Warn();
            imageMyHpBar.sceneObject.SetActive(true);
        }
        if (enemy != null) ShowBase(enemy, imageEnemyHpBar, textEnemyHp);
    }

    /// <summary>True while the base is hurt and the battle goes on.</summary>
    private bool ShowBase(BaseHull hull, Image bar, Text percent)
    {
        var share = (float)hull.curHp / hull.hp;
        if (bar.fillAmount != share || percent.text == "") percent.text = Numbers.Percent(Numbers.Round(share * 100));
        bar.fillAmount = share;
        if (hull.hp == hull.curHp || QXBattle.eventGameEnd) return false;
        // From now on the bars stay in sight.
        hpMoveLeave.Keep(false).PlayBackwards();
        return true;
    }

    private void Warn()
    {
        if (_isBaseAudioBePlayed) return;
        _isBaseAudioBePlayed = true;
        QXAudioPlayer.PlayOneShot(QXAudio.BattleBaseBeAttacked, 1);
    }

    private void ShowClock()
    {
        var seconds = Numbers.Truncate(QXBattle.gameTimer);
        clock.Write(textTime, seconds / 60, seconds % 60);
        var isLate = QXBattle.gameTime - seconds <= lastSeconds;
        textTime.color = isLate ? Color.Lerp(Color.red, blink, Wave.Triangle(Time.now, blinkTime / 2)) : Color.green;
    }

    private void BeginQuest()
    {
        var place = quest.localPosition;
        _questXPos = place.x;
        quest.localPosition = new Vector3(_questXPos - slideWay, place.y);
        StartRoutine(ShowFirstQuest());
    }

    private IEnumerator<Wait> ShowFirstQuest()
    {
        _showQuestInfo = false;
        while (main.questInfo == "") yield return Wait.frame;
        textQuestInfo.text = main.questInfo;
        Slide(isShown: true);
        if (questInfoAutoHideDisable) _showQuestInfo = true;
        else Slide(isShown: false).Delay(firstRest).OnDone(() => _showQuestInfo = true);
    }

    private void ShowQuest()
    {
        var now = main.questInfo;
        if (_showQuestInfo && now != _lastQuestInfo && now != "")
        {
            textQuestInfo.text = now;
            if (!questInfoAutoHideDisable)
            {
                Tweens.Kill(quest);
                Slide(isShown: true);
                Slide(isShown: false).Delay(laterRest);
            }
        }
        _lastQuestInfo = now;
    }

    private Tween Slide(bool isShown) => Tweens.MoveLocalX(quest, isShown ? _questXPos : _questXPos - slideWay, slideTime);
}
