/*
 * Grows a dropped item's icon into view, rocks it and then hands it over. OnStep runs the
 * countdown and OnPointerDown takes touches; both go through Collect, which lets only the first
 * one pass. The Collecting routine then tells the listener, pops up the text and destroys the
 * object.
 */
namespace Game;

/// <summary>A dropped item: it swings a while and then collects itself, or when the player touches it.</summary>
public class QXItem : Component, IPointerDown
{
    private const float startSpeed = 15;
    private const float swing = 30;
    private const float smallest = 0.05f;
    private const float growTime = 0.5f;
    private const float landTime = 0.75f;
    private const float collectDelay = 0.75f;
    private const float soundPause = 0.05f;

    /// <summary>
    /// Shared by the items, so that several collected within soundPause sound once; at -1 even one
    /// collected at time 0 is heard.
    /// </summary>
    private static float audioPlayTime = -1;

    [Authored] public SpriteRenderer sprite = null!;
    [Authored] public Color colorTextPop = KestColor.HexStrToColor("FFED00FF");

    /// <summary>Seconds until it collects itself.</summary>
    [Authored] public float leftTime = 0.25f;

    public string categoryName = "";
    public int count;
    public bool clickEnable;
    public bool applied;
    public float m_Speed = startSpeed;

    static QXItem() => Engine.OnReset(() => audioPlayTime = -1);

    protected override void OnCreate()
    {
        var size = sceneObject.localScale;
        sceneObject.localScale = new Vector3(smallest, smallest, size.z);
        Tweens.Scale(sceneObject, size, growTime).Ease(Ease.OutElastic).OnDone(() => clickEnable = true);
    }

    public void Init(string dropCategoryName, int value, bool isHQ)
    {
        categoryName = dropCategoryName;
        count = value;
        sprite.sprite = KestResourceManager.instance!.LoadAsset_Sprite("GUI/DropItemIcon", dropCategoryName);
        // The listener is picked now but called after landTime, so one registered later isn't
        // told; the position is read only at the call.
        if (QXItemDropper.onItemDrop is { } tell) Tweens.Call(landTime, () => tell(sceneObject.position)).Unscaled().Id(this);
    }

    protected override void OnStep()
    {
        leftTime -= Time.step;
        Swing(sprite.sceneObject);
        if (QXBattle.isGameStop || leftTime < 0) Collect(collectDelay);
    }

    /// <summary>
    /// The pull points back to upright: leaving it at 15 degrees a second against a pull of 30, the
    /// icon turns at about 15 * 15 / (2 * 30) = 3.75 degrees.
    /// </summary>
    private void Swing(SceneObject icon)
    {
        var angle = icon.localAngles.z + m_Speed * Time.step;
        var leansLeft = angle is > 0 and < 180;
        m_Speed += (leansLeft ? -swing : swing) * Time.step;
        icon.localAngles = new Vector3(0, 0, angle);
        // Angles above 180 lean the other way: 350 is a tilt of 10, and so a size of about 1.11.
        var tilt = MathF.Abs(angle < 180 ? angle : 360 - angle);
        var size = 1 + tilt / 90;
        icon.localScale = new Vector3(size, size, 1);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (clickEnable) Collect(0);
    }

    private void Collect(float delay)
    {
        if (applied) return;
        // Set before the wait, because OnStep goes on calling Collect and would start another
        // routine each time.
        applied = true;
        StartRoutine(Collecting(delay));
    }

    private IEnumerator<Wait> Collecting(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        QXItemDropper.onItemGet?.Invoke(categoryName);
        if (Time.now - audioPlayTime > soundPause)
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIGetItem, 1);
            audioPlayTime = Time.now;
        }
        if (Describe() is { } text)
            BattleTextPopManager.DrawPunch(count > 0 ? $"+{count} {text}" : text, colorTextPop, sceneObject.position, -1);
        Destroy(sceneObject);
    }

    /// <summary>
    /// Null means no pop-up, though the item is still collected. "Account.x" looks up x under
    /// Account; "Part.x" uses only the word for Part.
    /// </summary>
    private string? Describe()
    {
        var names = categoryName.Split('.');
        return names[0] switch
        {
            nameof(RewardClazz.Account) or nameof(RewardClazz.PlayerItem) or nameof(RewardClazz.PlayerCollection) =>
                KestLocalization.Get(names[0], names.ElementAtOrDefault(1) ?? ""),
            nameof(RewardClazz.Blueprint) or nameof(RewardClazz.Part) => KestLocalization.Get("Default", names[0]),
            _ => null,
        };
    }
}
