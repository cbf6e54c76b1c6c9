namespace Game;

/// <summary>Base of the bars over units: a bar comes when a value changes, and goes a while after the last change.</summary>
public abstract class UnitHpBarBase : Component, IUnitHpBar
{
    private const float risk = 0.33f;
    private const float offTime = 0.01f;

    [Authored] public SpriteRenderer barHp = null!;
    [Authored] public SpriteRenderer? iconHp;

    /// <summary>All that is seen.</summary>
    [Authored] public SceneObject panel = null!;

    [Authored] public Color normalColor = KestColor.HexStrToColor("7CF0B4FF");
    [Authored] public Color disableColor = KestColor.HexStrToColor("50607CFF");
    [Authored] public Color riskColor = KestColor.HexStrToColor("FF5040FF");
    [Authored] public Color recoveryColor = KestColor.HexStrToColor("F0B040FF");

    public Unit? unit;

    protected HpGauge _gnHp = null!;
    protected Vector3 _offset;

    private readonly List<SpriteRenderer> _allRenderers = [];
    private Action<float> fade = null!;
    private Action hidden = null!;
    private float _noChangeTimer;
    private float _showingProgress;
    private bool _show;

    /// <summary>Not so on the turrets of further players.</summary>
    private bool follows;

    /// <summary>Seconds without a change after which it goes.</summary>
    protected virtual float stayTime => 2;

    protected virtual float fadeInTime => 0.5f;
    protected virtual float deadHideTime => 0.5f;

    /// <summary>The bar of a building: it notices the least scratch, and with the bars switched off it stays as it is.</summary>
    protected virtual bool isOnBuilding => false;

    private float leastChange => isOnBuilding ? 0 : 0.0001f;

    protected override void OnCreate()
    {
        _gnHp = new HpGauge(barHp);
        sceneObject.GetAllInChildren(_allRenderers, inactive: true);
        fade = Fade;
        hidden = () => panel.SetActive(false);
    }

    /// <summary>Attaches it to a unit. Turrets and towers name the player whose they are, so that it finds room beside them.</summary>
    public virtual IUnitHpBar Init(Unit unit, int playerTurretPos = -1)
    {
        this.unit = unit;
        sceneObject.SetParent(unit.sceneObject);
        _offset = OffsetFrom(unit.bound.extents, playerTurretPos);
        follows = playerTurretPos <= 1;
        _UpdatePos();
        Reset();
        return this;
    }

    protected abstract Vector3 OffsetFrom(Vector3 extents, int playerTurretPos);

    /// <summary>Shows all values; returns the sum of their changes.</summary>
    protected virtual float ShowValues()
    {
        var share = (float)unit!.curHp / unit.hp;
        return _gnHp.Show(share, ColorOf(share));
    }

    protected Color ColorOf(float share) => share < risk ? riskColor : normalColor;

    protected override void OnEnable()
    {
        if (unit != null) Reset();
    }

    protected override void OnDisable() => Tweens.Kill(this);

    protected virtual void Reset()
    {
        Tweens.Kill(this);
        _show = false;
        _gnHp.Reset();
        panel.SetActive(false);
        Fade(0);
    }

    protected override void OnStep()
    {
        if (unit == null) return;
        var isWanted = QXOption.battleShowHpBar.value;
        if (isWanted && unit.isAlive) Watch();
        else if (isWanted) Hide(deadHideTime);
        else if (!isOnBuilding) Hide(offTime);
    }

    // By then all units have turned.
    protected override void OnLateStep()
    {
        if (follows && unit != null && panel.activeSelf) _UpdatePos();
    }

    private void Watch()
    {
        if (ShowValues() > leastChange)
        {
            _noChangeTimer = 0;
            Show();
        }
        else HideWhenStale();
    }

    private void HideWhenStale()
    {
        _noChangeTimer += Time.step;
        if (_noChangeTimer > stayTime) Hide(1);
    }

    /// <summary>Beside its unit, but never turned with it.</summary>
    private void _UpdatePos()
    {
        var place = unit!.sceneObject.position + _offset;
        var camera = Camera.main;
        sceneObject.position = camera == null ? place : camera.ToPixel(place);
        sceneObject.angles = default;
    }

    private void Show()
    {
        if (_show) return;
        _show = true;
        panel.SetActive(true);
        Glide(1, (1 - _showingProgress) * fadeInTime);
    }

    private void Hide(float duration)
    {
        if (!_show) return;
        _show = false;
        Glide(0, _showingProgress * duration).OnDone(hidden);
    }

    private Tween Glide(float to, float seconds)
    {
        Tweens.Kill(this);
        return Tweens.Value(_showingProgress, to, seconds, fade).Id(this);
    }

    private void Fade(float progress)
    {
        _showingProgress = progress;
        foreach (var renderer in _allRenderers) renderer.color = renderer.color.WithAlpha(progress);
    }

    public virtual void IconShow(string name, string text) { }
    public virtual void IconHide(string name) { }
    public virtual void IconHideAll() { }
}
