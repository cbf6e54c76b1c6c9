/*
 * Keeps its one instance in inst, which OnCreate sets and an engine reset clears; ShowTech and
 * HideTech go through it and do nothing without a living window. Show fills in the texts, places
 * the window and, after a short delay, lets a touch elsewhere close it. While it is open, OnStep
 * rewrites the level when the number of points left has changed.
 */
namespace Game;

/// <summary>The tooltip of a node of the research tree; a touch beside that node closes it.</summary>
public class QXPopupTechInfoWindow : Component
{
    private const float margin = 20;

    private static QXPopupTechInfoWindow? inst;

    [Authored] public Text textName = null!, textClassify = null!, textFront = null!, textDesc = null!, textLevel = null!;

    private QXTalentTechType _techType;
    private bool inShown, enableClose;

    /// <summary>The points that were left when the level was written.</summary>
    private int pointsLeft;

    static QXPopupTechInfoWindow() => Engine.OnReset(() => inst = null);

    public static bool isInShown => inst != null && inst.inShown;
    /// <summary>
    /// Keeps the last tech after Hide and falls back to the enum's default without a window, so it
    /// means something only while isInShown is true.
    /// </summary>
    public static QXTalentTechType curTechType => inst.Living()?._techType ?? default;

    public static void ShowTech(QXTalentTechType techType, float x, float y) => inst.Living()?.Show(techType, x, y);
    public static void HideTech() => inst.Living()?.Hide();

    protected override void OnCreate()
    {
        inst = this;
        Hide();
    }

    /// <summary>Hangs it from a point of the screen.</summary>
    public void Show(QXTalentTechType techType, float x, float y)
    {
        _techType = techType;
        sceneObject.SetActive(true);
        inShown = true;
        enableClose = false;
        Describe(QXTalentTechDefine.Get(techType)!);
        var rect = sceneObject.uiRect!;
        // The point is converted into the parent's space, in which localPosition is measured, and
        // only then clamped to the margin.
        sceneObject.localPosition = rect.parent!.FromScreen(new Vector2(x, y));
        PopupPlace.Clamp(rect, new Vector2(margin, margin));
        // Drops the pending call of an earlier Show, which could otherwise set enableClose before
        // this delay is over.
        Tweens.Kill(this);
        // inShown is read when the delay ends, so a window that was hidden meanwhile keeps
        // enableClose off.
        Tweens.Call(DoubleClick.time, () => enableClose = inShown).Unscaled().Id(this);
    }

    public void Hide()
    {
        sceneObject.SetActive(false);
        inShown = enableClose = false;
    }

    protected override void OnStep()
    {
        if (enableClose && Taps.begun is { } place && !IsOnNode(place)) Hide();
        else if (pointsLeft != QXWorldData.talentTech.techPointLeft) WriteLevel();
    }

    private bool IsOnNode(Vector2 place)
    {
        var hits = new List<PointerHit>();
        PointerEvents.HitAll(place, hits);
        // Compares names, so a node counts as hit only if the object that takes the pointer is
        // named exactly after its tech.
        return hits.Exists(hit => hit.target.name == $"{_techType}");
    }

    private void Describe(InfoTalentTech tech)
    {
        var isReachable = QXWorldData.talentTech.IsTechEnable(tech.type);
        textName.text = KestLocalization.GetCore("TalentTech", $"{tech.type}");
        textFront.text = isReachable ? KestLocalization.GetUI("TalentTechClickAgainToAdd") : NeedOf(tech);
        textFront.color = isReachable ? Color.green : Color.red;
        textClassify.text = KestLocalization.GetUI($"TalentTech_Classify_{tech.classify}");
        textDesc.text = KestLocalization.FormatCore(
            "TalentTechDesc", $"{tech.type}", tech.value, tech.value2, tech.value3, tech.valueLevelUpAdd, tech.value2LevelUpAdd);
        WriteLevel();
    }

    private void WriteLevel()
    {
        pointsLeft = QXWorldData.talentTech.techPointLeft;
        textLevel.text = QXTalentTechItemButton.LevelText(_techType);
    }

    /// <summary>
    /// The field front has two uses: with needsPoints it completes the key of a text, otherwise it
    /// is the key of another tech, whose translated name goes into the text.
    /// </summary>
    private static string NeedOf(InfoTalentTech tech) => tech.needsPoints
        ? KestLocalization.FormatUI($"TalentTech_Front_{tech.front}", tech.frontParam)
        : KestLocalization.FormatUI("TalentTech_Front", tech.frontParam, KestLocalization.GetCore("TalentTech", tech.front));
}
