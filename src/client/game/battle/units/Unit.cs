using Engine = Game.Parts.Engine;

namespace Game;

/// <summary>Base of every battle unit: its values, its life, and the commands that reach its hull and weapons.</summary>
public abstract partial class Unit : Component
{
    /// <summary>Seconds between two steps of regeneration.</summary>
    public const float RECOVERY_CYCLE = 0.5f;

    public const int FLUX_PERSISTENCE_TYPE_ENGINE = 0;
    public const int FLUX_PERSISTENCE_TYPE_COUNT = 1;

    /// <summary>Seconds between a death and the return to the pool.</summary>
    private const float lateFreeDelay = 0.25f;

    private static readonly string[] sizeNames = Enum.GetNames<UnitSize>();

    /// <summary>Filled by each question for contacts, so that asking leaves no garbage.</summary>
    private static readonly Hit[] hits = new Hit[16];

    public UnitState state;

    /// <summary>When it was last freed.</summary>
    public float freeTime = -1;

    public PlayerData player = null!;

    /// <summary>The unit's lane; -1 for none.</summary>
    public int channel = -1;

    /// <summary>The number that the unit manager gave it.</summary>
    public new int id;

    public string unitName = "";
    public int level;
    public int star;
    public float genericLevel;
    public Style style;
    public int curHp;

    /// <summary>The most hit points.</summary>
    public int hp;

    /// <summary>Hit points regained a second.</summary>
    public int hpRps;

    public int defence;
    public int defenceBuffAdd;
    public int hpRpsBuffAdd;

    /// <summary>What it gets on top of each heal: a fixed amount, then one for each second, then a percentage.</summary>
    public int extraMedicAdd;

    public int extraMedicAddBuffAdd;
    public int extraMedicAddDps;
    public int extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercent;
    public float extraMedicAddPercentBuffAdd;
    public float damageReducePercent;
    public float damageReducePercentAdd;
    public float realDamageReducePercent;
    public float realDamageReducePercentAdd;
    public readonly ResistanceList resistanceList = new();
    public readonly Engine engine = new();
    public readonly EngineMainInfo engineInfo = new();
    public readonly UnitMainInfo mainInfo = new();
    public readonly ShieldMainInfo shieldInfo = new();
    public readonly SkillList skillList = new();
    public readonly BuffList buffList;
    public Shield? shield;

    /// <summary>Left, right and back on assembled units, one or none on simple ones.</summary>
    public Armor?[] armors = [];

    /// <summary>The target that its AI has chosen.</summary>
    public Unit? targetLocked;

    public bool inTelport;
    public MainFrame? mainFrame;
    public DefenceType defenceType;
    public UnitType unitType;
    public UnitSize unitSize;
    public UnitClass unitClass;

    /// <summary>Weapons and skills with a second attack distance use it.</summary>
    public bool useAttackDistance2;

    public StatPoint? statPoint;
    public StatPointGrowth? statPointGrowth;
    public C4UInfo? c4uInfoCreate;
    public C4UInfo? c4uInfoAll;

    /// <summary>Seconds that each control effect still lasts.</summary>
    public float forbidSkillTime;

    public float forbidWeaponTime;
    public float forbidMoveTime;
    public float forbidMedicTime;

    /// <summary>The unit's scale before a teleport.</summary>
    public Vector2 orignScale = Vector2.one;

    /// <summary>Seconds to the next step of regeneration.</summary>
    public float m_RTimer;

    public int[] summaryAttr = [];
    public float dieTime;
    public float dodge;
    public float dodgeBuffAdd;
    public UnitHideFlag unitHideFlag;

    /// <summary>The unit's place, heading and direction, read from the scene once a frame.</summary>
    public Vector3 position;

    public float rotateZ;
    public Vector3 up = Vector3.up;
    public bool outOfBattleField;

    /// <summary>The units that damaged this one in this life; they get assists.</summary>
    public readonly List<Unit> unitTakeDamage = new(capacity: 64);

    public readonly List<Unit> unitMedic = new(capacity: 8);

    /// <summary>Made without registration, and destroyed instead of pooled.</summary>
    public bool unmanager;

    protected Unit() => buffList = new BuffList(this);

    public bool isValid => state == UnitState.Valid;
    public bool isAlive => state == UnitState.Valid && curHp > 0;
    public bool isDie => state is UnitState.Dying or UnitState.Free;
    public bool isFree => state == UnitState.Free;
    public int playerId => player.playerId;
    public int faction => player.faction;

    public int defenceBuffed => defence + defenceBuffAdd;
    public int hpRpsBuffed => hpRps + hpRpsBuffAdd;
    public int extraMedicAddBuffed => extraMedicAdd + extraMedicAddBuffAdd;
    public int extraMedicAddDpsBuffed => extraMedicAddDps + extraMedicAddDpsBuffAdd;
    public float extraMedicAddPercentBuffed => extraMedicAddPercent + extraMedicAddPercentBuffAdd;
    public float damageReducePercentBuffed => damageReducePercent + damageReducePercentAdd;
    public float realDamageReducePercentBuffed => realDamageReducePercent + realDamageReducePercentAdd;
    public float dodgeBuffed => Math.Min(dodge + dodgeBuffAdd, AttackCalc.dodgeMaxLimit);

    public bool isForbidSkill => forbidSkillTime > 0;
    public bool isForbidWeapon => forbidWeaponTime > 0;
    public bool isForbidMove => forbidMoveTime > 0;
    public bool isForbidMedic => forbidMedicTime > 0;

    public float boundRadius => model!.boundRadius;
    public Bounds bound => model!.bound;
    public Vector3 boundCenter2 => model!.boundCenter2;
    public float boundRadius2 => model!.boundRadius2;
    public SceneObject tempEffectNode => model!.effectTempNode;

    /// <summary>As the names of effects have it.</summary>
    internal string unitSizeName => sizeNames[(int)unitSize];

    internal ListNodes<Unit> listNodes => field ??= new(this);
    public SceneObject genDefaultNode => model!.extraDefaultNode;

    public bool IsTypeUnit(UnitType type) => (unitType & type) != 0;
    public bool isBase => unitType == UnitType.Base;
    public bool isSpecial => unitType is UnitType.Building or UnitType.Base;
    public bool isHuge => unitSize == UnitSize.Huge;
    public bool isVeryLarge => unitSize > UnitSize.Large;
    public bool isAssemblyUnit => unitClass is UnitClass.Custom or UnitClass.Prefab;

    public Vector3 front => position + up * (boundRadius * 1.25f);
    public float faceAngle => rotateZ;
    public Vector3 faceDir => up;
    public bool inMoving => mainFrame!.inMoving;
    public Vector3 velocity => mainFrame!.velocity;
    public float speed => mainFrame!.speed;
    public bool hideFlagMoveEnable => unitHideFlag != UnitHideFlag.Hide;
    public bool hideFlagBattleEnable => unitHideFlag == UnitHideFlag.Normal;

    /// <summary>A unit that couldn't be built can't be used.</summary>
    public virtual bool isError => false;

    public abstract int powerSupply { get; set; }
    public abstract Model? model { get; }
    public abstract int score { get; }

    /// <summary>Computes all values anew from the parts.</summary>
    public abstract void Recalc();

    public abstract void SetLevel(int level, int star, bool recalc);
    public abstract void SetUseAttackDistance2(bool useAttackDistance2, bool recalc);

    /// <summary>Scripts may ask any unit about its flux; no kind has one.</summary>
    public virtual bool Fluxable() => false;

    public virtual bool IsOverload() => false;
    public virtual void FluxAddCoolabe(float flux) { }
    public virtual void FluxSetPersistence(int fluxId, float flux) { }

    /// <summary>Writes hull, shield and engine into the summary that skills grow with.</summary>
    protected void SummarizeHull()
    {
        summaryAttr[(int)UnitSummaryAttrType.ShieldHp] = shield == null ? 0 : shield.hp;
        var regeneration = shield == null ? 0 : shield.rps;
        summaryAttr[(int)UnitSummaryAttrType.ShieldRps] = regeneration;
        // The shield's defence holds the regeneration too; skills are balanced for that.
        summaryAttr[(int)UnitSummaryAttrType.ShieldDefence] = regeneration;
        summaryAttr[(int)UnitSummaryAttrType.Hp] = hp;
        summaryAttr[(int)UnitSummaryAttrType.Defence] = defence;
        summaryAttr[(int)UnitSummaryAttrType.MoveSpeed] = engine.moveSpeed;
        summaryAttr[(int)UnitSummaryAttrType.PowerSupply] = powerSupply;
    }

    protected override void OnEnable()
    {
        targetLocked = null;
        ReadPlace();
    }

    protected override void OnStart() => ReadPlace();

    protected override void OnDestroy() => skillList.Delete();

    /// <summary>Lets a unit that is still being born fight.</summary>
    public void Valid()
    {
        if (state != UnitState.Borning) return;
        state = UnitState.Valid;
        buffList.StartOnValid();
    }

    /// <summary>The end of every kind's initialisation.</summary>
    public void Init() => BeginLife();

    /// <summary>Makes a unit from the pool as good as new.</summary>
    public virtual void Reinit()
    {
        if (shield != null) shield.Reinit();
        foreach (var armor in armors)
            if (armor != null) armor.Reinit();
        if (model != null) model.Init();
        if (mainFrame != null) mainFrame.Reinit();
        StopSmoke();
        unitTakeDamage.Clear();
        unitMedic.Clear();
        buffList.Clear();
        ClearBuffAdds();
        curHp = hp;
        skillList.Init();
        BeginLife();
    }

    private void BeginLife()
    {
        state = UnitState.Borning;
        useAttackDistance2 = false;
        outOfBattleField = false;
        channel = -1;
    }

    /// <summary>Forgets what buffs and control effects of an earlier life have left.</summary>
    private void ClearBuffAdds()
    {
        defenceBuffAdd = 0;
        hpRpsBuffAdd = 0;
        dodgeBuffAdd = 0;
        damageReducePercentAdd = 0;
        realDamageReducePercentAdd = 0;
        extraMedicAddBuffAdd = 0;
        extraMedicAddDpsBuffAdd = 0;
        extraMedicAddPercentBuffAdd = 0;
        forbidSkillTime = 0;
        forbidWeaponTime = 0;
        forbidMoveTime = 0;
        forbidMedicTime = 0;
        m_RTimer = 0;
        engine.ClearBuffAdds();
        if (sceneObject.Get<QXUnitAI>() is { } ai) ai.HpBarIconHideAll();
    }

    /// <summary>Shows how the unit comes into the battle; until that is done it has neither shield nor flames.</summary>
    public void AppearEffect(Action? onComplete)
    {
        var isDone = false;
        var effect = model!.UseEffect("ModelAppear", "", Complete);
        if (isDone) return;
        if (effect == null)
        {
            Complete();
            return;
        }
        if (shield != null) shield.Deactive(false);
        model.EnableEffect(false);

        void Complete()
        {
            if (isDone) return;
            isDone = true;
            onComplete?.Invoke();
            if (shield != null) shield.Active(true, false);
            if (mainFrame != null) mainFrame.flameCtrl.Start(FlameCtrl.MAIN);
            model!.EnableEffect(true);
        }
    }

    /// <summary>Puts it somewhere at once, facing an angle.</summary>
    public void ResetPosition(Vector3 position, float faceAngle)
    {
        this.position = position;
        rotateZ = faceAngle;
        up = Angle.Direction(faceAngle);
        if (mainFrame != null) mainFrame.Reset(position, faceAngle);
        if (model != null) model.PositionReset();
    }

    public virtual void Teleport(Vector3 position, Vector3 face) { }
    public virtual void StartSmoke() { }
    public virtual void StopSmoke() { }
    public virtual void StartHullDamage() { }
    public virtual void StopHullDamage() { }

    /// <summary>Subclasses first decide whether the unit takes part in this frame, and whether it dies.</summary>
    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        CountDown(ref forbidSkillTime, "ForbidSkill");
        CountDown(ref forbidWeaponTime, "ForbidWeapon");
        CountDown(ref forbidMedicTime, "ForbidMedic");
        CountDown(ref forbidMoveTime, "ForbidMove");
        ReadPlace();
        if (!isAlive) return;
        skillList.Update();
        buffList.Update();
        if (isAlive) Regenerate();
    }

    private void CountDown(ref float time, string icon)
    {
        if (time <= 0) return;
        time -= Time.step;
        if (time > 0) return;
        time = 0;
        if (sceneObject.Get<QXUnitAI>() is { } ai) ai.HpBarIconHide(icon);
    }

    private void ReadPlace()
    {
        var place = sceneObject.position;
        position = new Vector3(place.x, place.y);
        up = sceneObject.up;
        rotateZ = sceneObject.angle;
    }

    private void Regenerate()
    {
        if (hpRpsBuffed < 1 || isForbidMedic) return;
        m_RTimer -= Time.step;
        if (m_RTimer >= 0) return;
        m_RTimer += RECOVERY_CYCLE;
        curHp = Math.Min(hp, curHp + Numbers.Truncate(hpRpsBuffed * RECOVERY_CYCLE));
    }

    /// <summary>Whether it stands inside the working shield of another unit of its side.</summary>
    public bool IsProjectByOtherShield()
    {
        if (shield != null && shield.IsWork()) return false;
        var count = Contacts.Point(position, LayerManager.GetLayer(this).unitMask, hits);
        var isInside = false;
        for (var i = 0; i < count && !isInside; i++) isInside = hits[i].collider.sceneObject.Get<Shield>() is { } other && other.IsWork();
        // What stayed in here would keep its whole battle in memory.
        Array.Clear(hits, 0, count);
        return isInside;
    }

    /// <summary>A short green text over the unit.</summary>
    public void ShowText(string text) => sceneObject.GetOrAdd<TextDraw>().Show(text, 0.8f, position, 0, 1, 0);
}
