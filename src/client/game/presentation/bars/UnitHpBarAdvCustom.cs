/*
 * Shows hull, shield and three armour gauges for one unit, together with a row of named icons.
 * OnCreate builds the gauges and finds the places for icons, which Init relies on. ShowValues then
 * adds up the changes of all gauges, so that any one of them can bring the bar in. The icons go
 * their own way: callers change the list by name, and ShowFrom copies it onto the places.
 */
namespace Game;

/// <summary>The bars of assembled ships: hull, shield, the armour of three sides, and icons for what acts on them.</summary>
public sealed class UnitHpBarAdvCustom : ShieldedHpBar
{
    private const string folder = "GUI/HpBarIcon";
    private const string noIcon = "HpBarIconNone";

    [Authored] public SpriteRenderer barArmorLeft = null!;
    [Authored] public SpriteRenderer barArmorRight = null!;
    [Authored] public SpriteRenderer barArmorBack = null!;
    [Authored] public SpriteRenderer iconArmor = null!;
    [Authored] public SceneObject panelArmor = null!;

    /// <summary>Holds the places for icons, each with a text below it.</summary>
    [Authored] public SceneObject tfIcons = null!;

    public readonly List<Icon> icons = [];

    /// <summary>Left, right and back, like the unit's armours.</summary>
    private HpGauge[] _gnArmors = [];

    private SpriteRenderer[] _iconRenderers = [];
    private TextMesh[] _iconTexts = [];

    protected override float stayTime => 3;
    protected override float fadeInTime => 0.25f;

    protected override void OnCreate()
    {
        base.OnCreate();
        _gnArmors = [new(barArmorLeft), new(barArmorRight), new(barArmorBack)];
        FindSlots();
    }

    public override IUnitHpBar Init(Unit unit, int playerTurretPos = -1)
    {
        // The unit's armours need at least three entries, in the order of the gauges; a side
        // without armour may be null, and its bar is hidden.
        for (var i = 0; i < _gnArmors.Length; i++) _gnArmors[i].sceneObject.SetActive(unit.armors[i] != null);
        panelArmor.SetActive(Array.Exists(unit.armors, armor => armor != null));
        // Clears what an earlier unit left behind, so icons for this unit have to be shown after
        // Init.
        IconHideAll();
        return base.Init(unit, playerTurretPos);
    }

    protected override Vector3 OffsetFrom(Vector3 extents, int playerTurretPos) => new(extents.x + 175, extents.y + 150, extents.z);

    protected override void Reset()
    {
        base.Reset();
        foreach (var armor in _gnArmors) armor.Reset();
    }

    /// <summary>
    /// Hit points above the maximum do not lengthen the bar: 150 of 100 gives 1, not 1.5. Changes
    /// above the maximum also count as none.
    /// </summary>
    protected override float ShareOf(Shield shield) => Math.Clamp(base.ShareOf(shield), 0, 1);

    protected override void WithoutShield()
    {
        if (iconShield != null) iconShield.color = disableColor;
        _gnShield.Empty();
    }

    protected override float ShowValues()
    {
        var change = base.ShowValues();
        var anyWorks = false;
        for (var i = 0; i < _gnArmors.Length; i++)
        {
            // The armour is looked up anew in each call; a side that is null or no longer living
            // adds no change.
            if (unit!.armors[i].Living() is not { } armor) continue;
            var share = (float)armor.curArmorHp / armor.armorHp;
            anyWorks |= armor.IsWork();
            change += _gnArmors[i].Show(share, armor.IsWork() ? ColorOf(share) : recoveryColor);
        }
        // One icon stands for the three sides and keeps its normal colour as long as one of them
        // works.
        HpGauge.Tint(iconArmor, anyWorks ? normalColor : disableColor);
        return change;
    }

    private void FindSlots()
    {
        _iconRenderers = [.. tfIcons.children.Select(slot => slot.Get<SpriteRenderer>()!)];
        _iconTexts = [.. tfIcons.children.Select(slot => slot.children[0].Get<TextMesh>()!)];
    }

    public override void IconShow(string name, string text)
    {
        if (name == "") return;
        var at = icons.FindIndex(icon => icon.name == name);
        if (at < 0)
        {
            icons.Add(new(name, text));
            // If the list is now longer than the row, the loop in ShowFrom has nothing to do and
            // the icon waits.
            ShowFrom(icons.Count - 1);
        }
        else if (icons[at].text != text)
        {
            icons[at] = new(name, text);
            if (at < _iconTexts.Length) _iconTexts[at].text = text;
        }
    }

    public override void IconHide(string name)
    {
        var at = name == "" ? -1 : icons.FindIndex(icon => icon.name == name);
        if (at < 0) return;
        icons.RemoveAt(at);
        // With four places and five icons, hiding the second redraws places 1 to 3, and the fifth
        // icon gets place 3.
        ShowFrom(at);
    }

    public override void IconHideAll()
    {
        icons.Clear();
        ShowFrom(0);
    }

    /// <summary>Lays out the places from one on; icons without a place wait for one.</summary>
    private void ShowFrom(int first)
    {
        for (var i = first; i < _iconRenderers.Length; i++)
        {
            // Places beyond the end of the list are switched off, which also clears the last one
            // after a removal.
            _iconRenderers[i].sceneObject.SetActive(i < icons.Count);
            if (i >= icons.Count) continue;
            _iconRenderers[i].sprite = PictureOf(icons[i].name);
            _iconTexts[i].text = icons[i].text;
        }
    }

    private static Sprite? PictureOf(string name)
    {
        var resources = KestResourceManager.instance!;
        return resources.LoadAsset<Sprite>(folder, name) ?? resources.LoadAsset<Sprite>(folder, noIcon);
    }

    public readonly record struct Icon(string name, string text);
}
