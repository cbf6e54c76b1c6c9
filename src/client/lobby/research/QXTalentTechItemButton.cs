namespace Game;

/// <summary>A node of the research tree, named after its tech: the first press tells of it, each further one spends a point.</summary>
public class QXTalentTechItemButton : Component, IPointerDown
{
    /// <summary>Below this share of the screen's height, the tooltip stands above its node.</summary>
    private const float lowShare = 500 / 1920f;
    private const float tooltipRise = 320;

    private static readonly Color dimIcon = new(0.5f, 0.5f, 0.5f);

    [Authored] public Text textName = null!;

    /// <summary>Says in short what is missing, and is hidden with its parent once nothing is.</summary>
    [Authored] public Text textNeed = null!;

    public QXTalentTechType techType;

    private Text textLevel = null!;
    private Image imageIcon = null!;

    private static DataTalentTechList techs => QXWorldData.talentTech;
    private InfoTalentTech tech => QXTalentTechDefine.Get(techType)!;

    /// <summary>The learnt level of a tech, and its highest.</summary>
    internal static string LevelText(QXTalentTechType type) => $"{techs.GetTech(type)}/{QXTalentTechDefine.Get(type)!.maxLevel}";

    protected override void OnCreate()
    {
        imageIcon = sceneObject.Find("Icon")!.Get<Image>()!;
        textLevel = sceneObject.Find("Text")!.Get<Text>()!;
        if (Enum.TryParse(name, out techType)) imageIcon.sprite = IconCacheManager.GetIcon("GUI/TechIcon", name);
        else sceneObject.SetActive(false);
    }

    public void Show()
    {
        var isReachable = techs.IsTechEnable(techType);
        textLevel.text = LevelText(techType);
        textLevel.color = isReachable ? Color.yellow : Color.grey;
        imageIcon.color = isReachable ? Color.white : dimIcon;
        textName.text = KestLocalization.GetCore("TalentTech", name);
        textNeed.sceneObject.parent!.SetActive(!isReachable);
        textNeed.text = KestLocalization.FormatUIType("Research", tech.needsPoints ? "NeedsPoints" : "NeedsLevel", tech.frontParam);
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        if (!QXPopupTechInfoWindow.isInShown || QXPopupTechInfoWindow.curTechType != techType) ShowTooltip();
        else if (WhyNoLevel() is { } reason) Refuse(reason);
        else LevelUp();
    }

    private string? WhyNoLevel()
    {
        if (!techs.IsTechEnable(techType)) return "NoReachFront";
        if (techs.GetTech(techType) >= tech.maxLevel) return "MaxLevelLimit";
        return techs.techPointLeft > 0 ? null : "NoEnoughTalentTechPoint";
    }

    private void Refuse(string reason)
    {
        QXPopupTechInfoWindow.HideTech();
        QXUIUtils.Refuse(KestLocalization.GetScene("Msg", reason), sceneObject.uiRect);
    }

    private void LevelUp()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIUnlock);
        techs.LevelUpTech(techType);
        Show();
    }

    private void ShowTooltip()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        var rect = sceneObject.uiRect!;
        var point = rect.ToScreen(Vector2.zero);
        var rise = point.y < Screen.height * lowShare ? rect.height + tooltipRise : -rect.height / 2;
        QXPopupTechInfoWindow.ShowTech(techType, point.x, point.y + rise);
        // The next press spends a point, and only a reset gives it back.
        DoubleClick.Renew(sceneObject);
    }
}
