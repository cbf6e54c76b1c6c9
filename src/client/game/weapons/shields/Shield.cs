namespace Game;

/// <summary>A unit's shield: takes hits before armour and hull, regenerates, breaks and comes back when it is full.</summary>
public partial class Shield : Component
{
    public const float RECOVERY_CYCLE = 0.5f;

    [Authored] public bool useInputColor;
    [Authored] public bool useFactionColor;
    [Authored] public Color color;

    /// <summary>The shield is switched on.</summary>
    public bool shieldActive = true;

    public int curHp;
    public int hp;
    public int defence;
    public int defenceBuffAdd;
    public int rps;
    public int rpsBuffAdd;
    public int extraMedicAdd;
    public int extraMedicAddBuffAdd;
    public int extraMedicAddDps;
    public int extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercent;
    public float extraMedicAddPercentBuffAdd;
    public float genericLevel;
    public readonly ResistanceList resistanceList = new();

    /// <summary>Down, and regenerating until it is full.</summary>
    public bool inRepiar;

    public float shieldRadiusX;
    public float shieldRadiusY;
    public float shieldOffsetX;
    public float shieldOffsetY;
    public string modelName = "";
    public Unit? unit;
    public float m_RTimer;
    public Collider? _shieldCollider;
    public bool _invincible;

    /// <summary>The shield takes nothing itself and lets a percentage through.</summary>
    public bool isDamageByDown;

    public int defenceBuffed => defence + defenceBuffAdd;
    public int rpsBuffed => rps + rpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;
    public bool shieldDisable => unit == null || (!unit.isAssemblyUnit && !Common.isInBattle);

    /// <summary>For simple units, which all have the same.</summary>
    public static Shield? CreateShield() => CreateShield("", default);

    /// <summary>Makes a shield by the path of its template; a colour without alpha leaves it that of the template.</summary>
    public static Shield? CreateShield(string? modelName, Color color)
    {
        var path = string.IsNullOrEmpty(modelName) ? "Shield/Shield" : modelName;
        var template = InfoModel.LoadModelType(path);
        if (template == null)
        {
            EngineLog.Error($"Load Skill/Shield fail: {path}");
            return null;
        }
        var made = SceneObject.Instantiate(template);
        made.name = nameof(Shield);
        var shield = made.Get<Shield>()!;
        shield.modelName = path;
        if (color.a > 0) shield.color = color;
        return shield;
    }

    protected override void OnCreate() => _shieldCollider = sceneObject.Get<Collider>();

    protected override void OnStart()
    {
        if (shieldDisable) return;
        curHp = hp;
        if (hp == 0) sceneObject.SetActive(false);
    }

    public virtual void Init(Unit unit)
    {
        this.unit = unit;
        sceneObject.SetParent(unit.sceneObject);
    }

    public virtual void Recalc()
    {
        if (shieldDisable || hp < 1) sceneObject.SetActive(false);
    }

    /// <summary>Makes the shield of a unit from the pool as good as new.</summary>
    public virtual void Reinit()
    {
        shieldActive = true;
        curHp = hp;
        inRepiar = false;
        m_RTimer = 0;
        _invincible = false;
        isDamageByDown = false;
        defenceBuffAdd = 0;
        rpsBuffAdd = 0;
        extraMedicAddBuffAdd = 0;
        extraMedicAddDpsBuffAdd = 0;
        extraMedicAddPercentBuffAdd = 0;
        EnableCollider(true);
        sceneObject.SetActive(hp != 0);
    }

    /// <summary>Brings a shield back that still has hit points.</summary>
    public virtual void Renew()
    {
        if (hp == 0 || shieldDisable || curHp <= 0) return;
        sceneObject.SetActive(true);
        inRepiar = false;
        EnableCollider(true);
    }

    public virtual void Active(bool showAnim, bool forceCloseFirst) => shieldActive = true;
    public virtual void Deactive(bool showAnim) => shieldActive = false;

    public virtual void Invincible(bool yes)
    {
        if (!shieldActive) return;
        sceneObject.SetActive(yes);
        inRepiar = !yes;
        _invincible = yes;
    }

    public virtual void DamageByDown(bool yes)
    {
        sceneObject.SetActive(yes);
        inRepiar = !yes;
        isDamageByDown = yes;
    }

    public virtual void EditMode_Show(bool showAnim)
    {
        sceneObject.SetActive(true);
        EditMode_Active(false, false);
    }

    public virtual void EditMode_Hide() => sceneObject.SetActive(false);
    public virtual void EditMode_Active(bool showAnim, bool forceCloseFirst) { }
    public virtual void EditMode_Deactive(bool showAnim) { }

    protected void EnableCollider(bool enable)
    {
        if (_shieldCollider != null) _shieldCollider.enabled = enable;
    }
}
