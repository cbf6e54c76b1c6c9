using Engine = Game.Parts.Engine;

namespace Game;

/// <summary>Base of every battle unit: its values, its life, and the commands that reach its hull and weapons.</summary>
public abstract partial class Unit : Component
{
    /// <summary>Seconds between two steps of regeneration.</summary>
    public const float RECOVERY_CYCLE = 0.5f;

    public const int FLUX_PERSISTENCE_TYPE_ENGINE = 0;
    public const int FLUX_PERSISTENCE_TYPE_COUNT = 1;

    private static readonly string[] sizeNames = Enum.GetNames<UnitSize>();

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
}
