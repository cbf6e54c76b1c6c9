namespace Game;

/// <summary>Sends units of one kind: a press chooses one, holding it chooses more, and a drag sends them onto a lane.</summary>
public sealed partial class QX2BattleUnitButton : DeployButton
{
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

    public void Init(QX2PlayerBuilding building, int idx, int faction)
    {
        this.building = building;
        unitIdx = idx;
        if (building.unitInfos[idx] is { } unit) Bind(unit.name);
        else ShowEmpty();
        panelDisable.SetActive(disable);
    }

    private void ShowEmpty()
    {
        textPoint.text = "";
        imageIcon.sprite = noIcon;
        disable = true;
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
        isSkillUnit = buildSkillPoint >= buildPoint;
        textPoint.text = Numbers.Text(isSkillUnit ? buildSkillPoint : buildPoint);
        textPoint.color = imageAni.color = isSkillUnit ? colorSkillPoint : colorBuildPoint;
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
        textBuildCountOnUnit = MakeCount(shown);
        foreach (var renderer in shown.GetAllInChildren<Renderer>(inactive: true)) renderer.sortingLayer = SortingLayer.UIInGame;
        shown.SetActive(false);
        drag = new LaneDrag(shown, previewDepth);
    }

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
        if (disable) return false;
        if (isSkillUnit) return building.skillPoint >= buildSkillPoint * count && !building.IsLimit(unitIdx);
        return building.point >= buildPoint * count;
    }

    private void Show(bool isChosen)
    {
        var most = building.unitLimitCount[unitIdx];
        if (most != 0) limit.Write(textLimitCounter, building.unitLimitCounter[unitIdx], most);
        else limit.Clear(textLimitCounter);
        if (isChosen) Paint(spriteHighlight);
        else ShowReady(CanBuild(1));
    }

    private void ShowReady(bool isReady)
    {
        Paint(isReady ? spriteNormal : spriteNoPoint, isReady);
        if (Becomes(isReady) && isSkillUnit) Pulse();
    }
}
