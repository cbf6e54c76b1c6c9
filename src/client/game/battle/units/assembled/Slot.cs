namespace Game;

/// <summary>A place on a part's model into which another part fits.</summary>
public class Slot : Component
{
    public const float SLOT_RADIUS = 8;

    /// <summary>The layer of slots that can be clicked.</summary>
    public const int SlotInEditorLay = 30;

    public const int SlotInEditorLayMask = 1 << SlotInEditorLay;

    [Authored] public PartSub slotEnable = PartSub.WeaponLight;
    [Authored] public SlotShowPosition showPosition;

    /// <summary>The middle of the arc in degrees.</summary>
    [Authored] public float rotate;

    /// <summary>The width of the arc.</summary>
    [Authored] public float range = 90;

    [Authored] public bool isStarUpUnlock;
    [Authored] public bool isLevelUpUnlock;
    [Authored] public int starRequire;
    [Authored] public int levelRequire;
    public Part? partPlugin;
    public SlotRangeShow? _rangeShow;

    /// <summary>Parts keep the direction of their slot.</summary>
    public bool couldModifyRotate => false;

    /// <summary>A slot takes no part by its own judgement; the rules of installing decide.</summary>
    public bool PluginTest(Part part) => false;

    /// <summary>A slot has no mark of its own; the editor draws them.</summary>
    public void MC_SlotShow(Part part) { }

    /// <summary>Whether it is open on a part of this star and level.</summary>
    public bool IsUnlock(int star, int level)
    {
        if (!isStarUpUnlock && !isLevelUpUnlock) return true;
        return (isStarUpUnlock && star >= starRequire) || (isLevelUpUnlock && level >= levelRequire);
    }

    public bool ShowInLayer(SlotLayer slotLayer) => PartRTypeHelper.SlotLayerToSub(slotLayer).Contains(slotEnable);

    public void ShowRange()
    {
        if (_rangeShow == null) MakeRange();
        if (_rangeShow != null) _rangeShow.Show();
    }

    private void MakeRange()
    {
        var template = KestResourceManager.instance.Living()?.LoadAsset<SceneObject>("Prefab/UnitMisc", nameof(SlotRangeShow));
        if (template == null) return;
        _rangeShow = SceneObject.Instantiate(template, sceneObject).GetOrAdd<SlotRangeShow>();
        _rangeShow.Init(this);
    }

    public void HideRange(bool fade)
    {
        if (_rangeShow != null) _rangeShow.Hide(fade);
    }

    protected override void OnCreate()
    {
        if (sceneObject.Get<Collider>() is { } collider) collider.enabled = false;
    }

    /// <summary>Lets the editor's pointer meet the slot.</summary>
    public void MC_SlotCreateCollider()
    {
        if (sceneObject.Get<BoxCollider>() != null) return;
        sceneObject.Add<BoxCollider>().size = new Vector2(2 * SLOT_RADIUS, 2 * SLOT_RADIUS);
        sceneObject.layer = SlotInEditorLay;
    }
}
