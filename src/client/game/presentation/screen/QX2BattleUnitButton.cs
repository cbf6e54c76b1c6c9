/*
 * Turns presses and drags on one button into an order for units. Init ties the button to a slot of
 * the building's list, and until then OnStep does nothing. A press moves state from None to
 * SelectCount with a count of 1, Count raises it while the press lasts, and OnBeginDrag moves on
 * to Drag, where the count stays fixed. OnEndDrag passes the count to building.CreateUnit if the
 * drop finds a lane. The timeout after a release and ClearState both end in Drop, which resets
 * count and state.
 */
namespace Game;

/// <summary>Sends units of one kind: a press chooses one, holding it chooses more, and a drag sends them onto a lane.</summary>
public sealed class QX2BattleUnitButton : DeployButton, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>How long a choice waits for its drag after the release.</summary>
    private const float waitTime = 0.5f;

    /// <summary>Seconds of a press until a second unit is added, and from then on until each further one.</summary>
    private const float holdTime = 0.2f, addTime = 0.1f;

    /// <summary>Where a timer stands that doesn't run.</summary>
    private const float off = -1;

    [Authored] public Image imageAni = null!;
    [Authored] public Sprite spriteNormal = null!;
    [Authored] public Text textPoint = null!;
    [Authored] public Color colorBuildPoint = Color.white;
    [Authored] public Color colorSkillPoint = Color.white;
    [Authored] public Text textBuildCount = null!;

    /// <summary>Holds that text, above the finger.</summary>
    [Authored] public SceneObject panelCount = null!;

    [Authored] public Text textLimitCounter = null!;

    /// <summary>The unit's place in the build list.</summary>
    public int unitIdx;

    public string unitName = "";
    public int buildPoint;
    public int buildSkillPoint;
    public DefenceType defenceType;

    /// <summary>Paid in skill points.</summary>
    public bool isSkillUnit;

    /// <summary>The unit that hangs above the finger, and how many of it there will be.</summary>
    public SimpleUnit unitShow = null!;

    public TextMesh textBuildCountOnUnit = null!;

    private readonly NumberText limit = new('/');
    private int _buildCount;
    private float _pointerUpWaitTimer = off;
    private float _startPressTimer = off;
    /// <summary>
    /// The two timers above count down to zero, while this one counts up from 0 and is idle below
    /// zero.
    /// </summary>
    private float _pressAddTimer = off;

    public State state { get; private set; } = State.None;

    public void Init(QX2PlayerBuilding building, int idx, int faction)
    {
        this.building = building;
        unitIdx = idx;
        if (building.unitInfos[idx] is { } unit) Bind(unit.name);
        else ShowEmpty();
        // Comes last because both ShowEmpty and Bind can set disable.
        panelDisable.SetActive(disable);
    }

    private void ShowEmpty()
    {
        textPoint.text = "";
        imageIcon.sprite = noIcon;
        disable = true;
        // Without this an empty slot would still take presses.
        sceneObject.Get<Image>()!.takesPointer = false;
    }

    private void Bind(string kind)
    {
        unitName = kind;
        if (QXUnitConfigDefine.Get(unitName) is { } config)
        {
            buildPoint = config.buildPoint;
            buildSkillPoint = config.buildSkillPoint;
        }
        defenceType = SimpleUnitDefine.GetDefenceType(unitName);
        imageIcon.sprite = Icon("UnitIcon", unitName).Living() ?? noIcon;
        // Equal costs count as a skill unit: 3 build and 3 skill points are paid in skill points,
        // 3 and 2 in build points.
        isSkillUnit = buildSkillPoint >= buildPoint;
        textPoint.text = Numbers.Text(isSkillUnit ? buildSkillPoint : buildPoint);
        textPoint.color = imageAni.color = isSkillUnit ? colorSkillPoint : colorBuildPoint;
        // A false answer is what bars the unit, whatever the method's name suggests. The button
        // then shows no price, and disable makes CanBuild refuse each press.
        if (!QX2BattleMain.instance!.IsDefenceTypeLimit(defenceType))
        {
            textPoint.text = "";
            textPoint.color = Color.red;
            disable = true;
        }
        MakePreview();
    }

    private void MakePreview()
    {
        unitShow = UnitManager.CreateSimpleUnitNoReg(QXBattle.player0!, unitName, 1, 0, UnitHideFlag.Hide);
        unitShow.mainFrame!.enabled = false;
        var shown = unitShow.sceneObject;
        LayerManager.SetLayer(shown, 0);
        if (unitShow.shield != null) unitShow.shield.sceneObject.SetActive(false);
        shown.position = new Vector3(0, 0, previewDepth);
        shown.up = Vector3.up;
        // The label has to hang on the unit before the loop below, so that its renderer gets the
        // same sorting layer. The loop takes inactive children too, which covers the shield hidden
        // above.
        textBuildCountOnUnit = MakeCount(shown);
        foreach (var renderer in shown.GetAllInChildren<Renderer>(inactive: true)) renderer.sortingLayer = SortingLayer.UIInGame;
        shown.SetActive(false);
        drag = new LaneDrag(shown, previewDepth);
    }

    /// <summary>
    /// Sets the label beyond the upper right corner of the unit's bounds, so unitShow must exist
    /// already. With a centre of 0 and extents of 50 and 80 it stands at 160, 190.
    /// </summary>
    private TextMesh MakeCount(SceneObject shown)
    {
        const float distance = 110;
        var label = SceneObject.Instantiate(KestResourceLoad.LoadAsset<SceneObject>("Prefab/BattleMisc/UnitBuildCount")!, shown);
        var bound = unitShow.bound;
        label.localPosition = new Vector3(bound.center.x + bound.extents.x + distance, bound.center.y + bound.extents.y + distance);
        return label.Get<TextMesh>()!;
    }

    /// <summary>Whether so many can be paid now.</summary>
    public bool CanBuild(int count)
    {
        // A barred or empty slot is refused before any price is compared. Otherwise the price of
        // the whole group counts: 4 units at 3 points need 12.
        if (disable) return false;
        if (isSkillUnit) return building.skillPoint >= buildSkillPoint * count && !building.IsLimit(unitIdx);
        return building.point >= buildPoint * count;
    }

    private void Show(bool isChosen)
    {
        var most = building.unitLimitCount[unitIdx];
        // A limit of 0 means that there is none, so the counter stays blank.
        if (most != 0) limit.Write(textLimitCounter, building.unitLimitCounter[unitIdx], most);
        else limit.Clear(textLimitCounter);
        if (isChosen) Paint(spriteHighlight);
        else ShowReady(CanBuild(1));
    }

    private void ShowReady(bool isReady)
    {
        Paint(isReady ? spriteNormal : spriteNoPoint, isReady);
        // Becomes stands first so that it is called for build units too; the other way round, &&
        // would skip it for them.
        if (Becomes(isReady) && isSkillUnit) Pulse();
    }

    public void OnPointerDown(PointerEvent e)
    {
        // A press during the wait after a release changes nothing here: the count stays, and the
        // wait goes on.
        if (state != State.None) return;
        if (CanBuild(1))
        {
            state = State.SelectCount;
            // A drag that began during the wait leaves this timer partly run. Left alone, it would
            // drop the new choice after that remainder.
            _pointerUpWaitTimer = off;
            Add();
        }
        QX2BattlePlayUI.instance!.ClearState(this);
        _startPressTimer = holdTime;
        _pressAddTimer = off;
    }

    public void OnPointerUp(PointerEvent e)
    {
        // During a drag the release is left to OnEndDrag.
        if (state != State.SelectCount) return;
        _pressAddTimer = off;
        _pointerUpWaitTimer = waitTime;
        _startPressTimer = off;
    }

    public void OnBeginDrag(PointerEvent e)
    {
        // A press that couldn't be paid leaves the count at 0, so it can't become a drag.
        if (QXBattle.isGameStop || _buildCount < 1) return;
        state = State.Drag;
        textBuildCountOnUnit.text = Numbers.Text(_buildCount);
        drag.Begin(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!QXBattle.isGameStop && state == State.Drag) drag.Step(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (QXBattle.isGameStop || state != State.Drag) return;
        if (drag.Drop(e, out var lane, out var finger)) building.CreateUnit(unitIdx, lane, _buildCount, finger.x);
        ClearState();
    }

    /// <summary>Drops what was chosen, also out of a drag.</summary>
    public void ClearState()
    {
        // Must be asked before Drop, which sets state back to None.
        if (state == State.Drag) drag.End();
        Drop();
    }

    /// <summary>
    /// Leaves the timers as they are: they only run in SelectCount, and the press that leads there
    /// sets them anew.
    /// </summary>
    private void Drop()
    {
        _buildCount = 0;
        state = State.None;
    }

    private void Add()
    {
        _buildCount++;
        QXAudioPlayer.PlayOneShot(QXAudio.UIUnitAdd, 1);
    }

    protected override void OnStep()
    {
        if (building is null) return;
        var isCounting = state == State.SelectCount;
        panelCount.SetActive(isCounting);
        textBuildCount.text = isCounting ? Numbers.Text(_buildCount) : "";
        // Unscaled time keeps the hold and the wait equally long at each battle speed. The text
        // above was written before this call, so a unit added now is seen in the next step.
        if (isCounting) Count(Time.unscaledStep);
        Show(isChosen: isCounting || state == State.Drag);
    }

    /// <summary>
    /// Runs one step of the choice. The hold timer ends after 0.2 seconds and starts the add timer,
    /// which needs more than 0.1 seconds for each unit, so the second unit comes after about 0.3
    /// seconds and the third after about 0.4.
    /// </summary>
    private void Count(float seconds)
    {
        if (RunsOut(ref _pointerUpWaitTimer, seconds)) Drop();
        if (RunsOut(ref _startPressTimer, seconds))
        {
            _startPressTimer = 0;
            _pressAddTimer = 0;
        }
        if (_pressAddTimer < 0) return;
        _pressAddTimer += seconds;
        if (_pressAddTimer <= addTime) return;
        // Restarts before the price is checked, so when points are short the next try comes after
        // another 0.1 seconds.
        _pressAddTimer = 0;
        if (CanBuild(_buildCount + 1)) Add();
    }

    /// <summary>
    /// Reports true only in the step that takes the timer from above zero to below it: 0.02 less a
    /// step of 0.03 gives true, and the next call false. A timer that is off stays untouched.
    /// </summary>
    private static bool RunsOut(ref float timer, float seconds)
    {
        if (timer <= 0) return false;
        timer -= seconds;
        return timer < 0;
    }

    /// <summary>What the player does with it: he chooses how many ships to build, drags them to a lane, or neither.</summary>
    public enum State { SelectCount, Drag, None }
}
