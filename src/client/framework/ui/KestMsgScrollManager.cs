namespace Game;

/// <summary>A column of short notices that vanish by themselves; its first child is their pattern.</summary>
public sealed class KestMsgScrollManager : Component
{
    /// <summary>One more pushes out the oldest.</summary>
    [Authored] public int maxCount = 10;

    /// <summary>The life of a notice in seconds of the game.</summary>
    [Authored] public float showDuration = 3;

    /// <summary>The height of the column while it is raised out of the way.</summary>
    [Authored] public float raisedY;

    /// <summary>Its side then; in a battle the clock and the goal are at the left.</summary>
    [Authored] public Anchor raisedAlign = Anchor.UpperCenter;

    private SceneObject _itemType = null!;
    private Vector2 usualPlace;
    private Anchor usualAlign;

    static KestMsgScrollManager() => Engine.OnReset(() => inst = null);

    public static KestMsgScrollManager? inst { get; private set; }

    protected override void OnCreate()
    {
        inst = this;
        usualPlace = sceneObject.uiRect.Living()?.anchoredPosition ?? default;
        usualAlign = sceneObject.Get<LayoutGroup>().Living()?.align ?? default;
        _itemType = sceneObject.children[0];
        _itemType.SetActive(false);
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(inst, this)) inst = null;
    }

    public static void ShowMsg(string msg) => inst.Living()?.Show(msg);
    public static void ShowSceneMsgWithKey(string msgKey) => ShowMsg(KestLocalization.GetScene(msgKey));
    public static void SetEnable(bool enable) => inst.Living()?.sceneObject.SetActive(enable);

    public void Raise(bool yes)
    {
        sceneObject.uiRect!.anchoredPosition = yes ? new Vector2(usualPlace.x, raisedY) : usualPlace;
        if (sceneObject.Get<LayoutGroup>() is { } column) column.align = yes ? raisedAlign : usualAlign;
    }

    public void HideAll()
    {
        foreach (var item in sceneObject.children.Skip(1).ToArray()) TextOf(item).ForceHide();
    }

    public void Show(string msg)
    {
        if (sceneObject.children.Count > maxCount) TextOf(sceneObject.children[1]).ForceHide();
        if (KestGameObjectPool.Get(_itemType) is not { } item) return;
        item.SetActive(true);
        item.SetParent(sceneObject, keepWorld: false);
        item.SetLastSibling();
        item.localScale = Vector3.one;
        TextOf(item).Show(msg, showDuration);
    }

    private static KestMsgScrollText TextOf(SceneObject item) => item.children[0].GetOrAdd<KestMsgScrollText>();
}
