namespace Game;

/// <summary>Steers one unit by a queue of commands; subclasses change single commands or add their own.</summary>
public partial class QXUnitAI : Component
{
    public const int InvalidCmd = 0;

    /// <summary>Stand, and fight what comes into range.</summary>
    public const int Hold = 1;

    public const int Move = 2;
    public const int MoveForward = 3;
    public const int Enter = 4;

    /// <summary>Advance on the lane and fight on the way.</summary>
    public const int QXMove = 11;

    /// <summary>Drive onto the field.</summary>
    public const int QXEnter = 12;

    /// <summary>Hunt the nearest enemy.</summary>
    public const int FreeAttack = 13;

    public const int QXCruiseEnter = 14;
    public const int Stop = 20;

    /// <summary>Stay after creation until the battle lets the unit go.</summary>
    public const int InitStop = 21;

    public const int CreateStop = 22;
    public const int WaitStart = 30;

    public const float searchDisFactor = 0.925f;
    public const float bossKeepMoveDis = 300;

    /// <summary>After a search that found nothing, the next one comes this much sooner.</summary>
    private const float searchAgain = 0.4f;

    /// <summary>Bases are attacked from this much nearer than the range.</summary>
    private const float baseMargin = 20;

    public Unit unit = null!;

    /// <summary>The unit's lane; -1 for none.</summary>
    public int channel;

    /// <summary>The unit belongs to no lane.</summary>
    public bool isOtherUnit;

    public int subChl;
    public int player;

    /// <summary>False while it drives onto the field.</summary>
    public bool isEntered = true;

    public Unit? summonerUnit;

    /// <summary>What the unit has cost; -1 for bosses and what nobody bought.</summary>
    public int buildPoint;

    public float attackDistanceSpecified = -1;
    public float randomFactor;
    public bool specialMoveMode;
    public bool isMiniUnit;
    public float startFreeAttackPosY;
    public bool outOfBattleField;
    public string specialState = "";
    public Weapon? _weapon;
    public Unit? m_AttackTargetUnit;
    public Unit enemyBase = null!;
    public SimpleUnitTurret? enemyTurret;

    /// <summary>The end of the lane; its sign is the direction of travel.</summary>
    public float moveEndPosY;

    public bool m_CmdChange;
    public float _detectTimer;
    public float _detectTimeInterval;
    public float _inEnterTime;
    public IUnitHpBar? unitHpBar;

    private bool isCountedBoss;

    public Unit? attackTargetUnit => m_AttackTargetUnit;

    internal ListNodes<QXUnitAI> listNodes => field ??= new(this);
    public virtual float attackDistance => _weapon != null ? _weapon.fireDistanceBuffed : 600;

    /// <summary>Lets it stop at this distance from its enemies, or nearer if it has only guns for close combat.</summary>
    /// <param name="margin">How much farther its farthest gun has to reach.</param>
    internal void StopAt(float distance, float margin)
    {
        var farthest = unit.sceneObject.GetAllInChildren<Weapon>().Max(weapon => (float?)weapon.fireDistance);
        attackDistanceSpecified = farthest is { } reach ? Math.Min(distance, reach - margin) : distance;
    }

    public void Init(Unit enemyBase, int player, int chl) => Init(enemyBase, player, chl, null);

    /// <summary>Makes it ready for a new life of its unit, on a lane or with -1 on none.</summary>
    public virtual void Init(Unit enemyBase, int player, int chl, Unit? summoner)
    {
        summonerUnit = summoner;
        this.enemyBase = enemyBase;
        this.player = player;
        channel = chl;
        isOtherUnit = chl < 0;
        randomFactor = KestRandom.Range(0f, 1f);
        enemyTurret = QXBattle.hasTurret && enemyBase is SimpleUnitBase laneBase ? laneBase.turret : null;
        moveEndPosY = enemyBase.sceneObject.position.y;
        startFreeAttackPosY = moveEndPosY > 0 ? QXBattle.battleStartFreeAttackPosY : -QXBattle.battleStartFreeAttackPosY;
        ClearCmd();
        isEntered = true;
        outOfBattleField = false;
        specialState = "";
        m_CmdChange = true;
        m_AttackTargetUnit = null;
        _detectTimer = 0;
        _detectTimeInterval = KestRandom.Range(0.2f, 0.3f);
        if (unit is SimpleUnit simple) _weapon = simple.weapon;
        OnInit();
    }

    /// <summary>The last step of the initialisation, for subclasses.</summary>
    protected virtual void OnInit() { }

    protected override void OnCreate()
    {
        unit = sceneObject.Get<Unit>()!;
        RegCommands();
        m_CmdChange = true;
        CreateHpBar();
    }

    protected override void OnEnable()
    {
        // The AI of an earlier life, which this one is about to replace, may have counted the unit already.
        if (!isBoss || sceneObject.Get<QXUnitAI>()!.isCountedBoss) return;
        isCountedBoss = true;
        if (hasBossMusic) QXAudioPlayer.BossIn();
        QXBattle.Enemy1BossCreate();
    }

    protected override void OnDisable()
    {
        if (!isCountedBoss) return;
        isCountedBoss = false;
        if (hasBossMusic) QXAudioPlayer.BossOut();
        QXBattle.Enemy1BossDead();
    }

    /// <summary>The battle counts it while it is on the field.</summary>
    protected virtual bool isBoss => QXUtils.IsBoss(unit);

    protected virtual bool hasBossMusic => QXBattle.gameMode is not (QXGameMode.Tutorial or QXGameMode.Movie);

    public void CreateHpBar()
    {
        var template = unit.isAssemblyUnit ? "UnitHpBarAdvCustom" : unit.isVeryLarge ? "UnitHpBarAdv" : "UnitHpBarSimple";
        unitHpBar = UnitHpBars.Create(template, unit);
    }

    public virtual void HpBarIconShow(string name, string text) => unitHpBar.Living()?.IconShow(name, text);
    public virtual void HpBarIconHide(string name) => unitHpBar.Living()?.IconHide(name);
    public virtual void HpBarIconHideAll() => unitHpBar.Living()?.IconHideAll();

    /// <summary>The class that the table names for a unit; another one where it says nothing special.</summary>
    public static string ClassFor(string unitName, string otherwise) =>
        QXUnitConfigDefine.Get(unitName) is { ai: not nameof(QXUnitAI) } config ? config.ai : otherwise;

    /// <summary>Gives a unit the AI of this class name, or a plain one when that fails.</summary>
    public static QXUnitAI Create(Unit unit, string aiName)
    {
        var script = ScriptClass.Named(aiName);
        try
        {
            if (script is not null) return Alone(CreateLua(unit, script));
            return Create(unit, ClassRegistry<QXUnitAI>.Find(aiName) ?? throw new KeyNotFoundException("there is no such class"));
        }
        catch (Exception error)
        {
            KestLog.Warning($"Create QXUnitAI{(script is not null ? "(lua)" : "")} fail : {aiName}:{error.Message}");
            return Alone(unit.sceneObject.Add<QXUnitAI>());
        }
    }

    public static QXUnitAI Create(Unit unit, Type type) => Alone((QXUnitAI)(unit.sceneObject.Get(type) ?? unit.sceneObject.Add(type)));
    public static T Create<T>(Unit unit) where T : QXUnitAI => (T)Create(unit, typeof(T));

    private static QXUnitAILua CreateLua(Unit unit, string className)
    {
        var ai = unit.sceneObject.Add<QXUnitAILua>();
        ai.LuaAwake(className);
        return ai;
    }

    /// <summary>A unit obeys only one: others of an earlier life go, and one that failed half-made.</summary>
    private static QXUnitAI Alone(QXUnitAI ai)
    {
        using var all = Scratch<QXUnitAI>.Rent();
        ai.sceneObject.GetAll(all.list);
        foreach (var other in all.list)
        {
            if (other == ai) continue;
            // A boss doesn't die by getting another AI.
            (ai.isCountedBoss, other.isCountedBoss) = (ai.isCountedBoss || other.isCountedBoss, false);
            Destroy(other);
        }
        return ai;
    }

    /// <summary>Keeps the target or takes a new one; searches only a few times a second.</summary>
    public virtual Unit? DetectTarget(Unit? curTarget, float searchRange) => Detect(curTarget, searchRange, isWholeLane: false);

    /// <summary>Looks for a target along the whole lane, for units that can stand among or behind their enemies.</summary>
    public Unit? DetectTarget2(Unit? curTarget, float searchRange) => Detect(curTarget, searchRange, isWholeLane: true);

    private Unit? Detect(Unit? curTarget, float searchRange, bool isWholeLane)
    {
        curTarget = curTarget.Living();
        var isAlive = curTarget != null && curTarget.isAlive;
        if (_detectTimer > 0 && (isAlive || curTarget == null)) return curTarget;
        // Buildings stay the target until a ship comes near.
        var building = isAlive && curTarget!.isSpecial ? curTarget : null;
        _detectTimer = _detectTimeInterval;
        if (isAlive && building == null && IsInReach(curTarget!, searchRange)) return curTarget;
        if (Search(searchRange, isWholeLane) is { } found) return found;
        if (building != null || curTarget == null) _detectTimer *= searchAgain;
        return building;
    }

    /// <summary>The nearest enemy on the lane within reach.</summary>
    public Unit? FindTarget(float searchRange) => Search(searchRange, isWholeLane: false);

    public Unit? FindTarget2(float searchRange) => Search(searchRange, isWholeLane: true);
    public virtual Unit? FindTargetQX(float distance) => FindTarget(distance) ?? CanAttckEnemyBaseOrTurret();
    public virtual bool IsTargetInRange(float searchRange) => FindFirstTarget(searchRange) != null;
    public bool IsTargetInRange2(float searchRange) => Search(searchRange, isWholeLane: true, takesFirst: true) != null;

    /// <summary>The foremost enemy on the lane within reach.</summary>
    protected Unit? FindFirstTarget(float searchRange) => Search(searchRange, isWholeLane: false, takesFirst: true);

    /// <summary>What the unit fights on its way: a ship in range, else the enemy's base or turret.</summary>
    protected Unit? SearchLane() => m_AttackTargetUnit = DetectTarget(m_AttackTargetUnit, attackDistance) ?? CanAttckEnemyBaseOrTurret();

    protected Unit? Search(float searchRange, bool isWholeLane, bool takesFirst = false, bool skipsMini = false)
    {
        Unit? nearest = null;
        var best = float.PositiveInfinity;
        var place = unit.position;
        for (var node = enemies?.First; node is not null; node = node.Next)
        {
            if (!IsOnField(node.Value) || (skipsMini && node.Value.unit.defenceType == DefenceType.Mini)) continue;
            var enemy = node.Value.unit;
            var reach = Reach(enemy, searchRange);
            if (!isWholeLane && MathF.Abs(enemy.position.y - place.y) > reach)
            {
                if (IsBehind(enemy.position.y)) continue;
                // The foremost come first, so all others are farther away.
                break;
            }
            var distance = KestDir2D.DistanceSqr(enemy.position, place);
            if (distance >= Square(reach) || distance >= best) continue;
            if (takesFirst) return enemy;
            (nearest, best) = (enemy, distance);
        }
        return nearest;
    }

    /// <summary>The enemies on its lane, the foremost first; null for a unit without a lane.</summary>
    protected KestLinkedList<QXUnitAI>? enemies => channel < 0 ? null : QXBattle.chlUnits![1 - player][channel];

    /// <summary>The units of its own side in its lane, itself among them.</summary>
    protected internal KestLinkedList<QXUnitAI>? friends => channel < 0 ? null : QXBattle.chlUnits![player][channel];

    internal static bool IsOnField(QXUnitAI? ai) =>
        ai != null && ai.unit != null && ai.unit.isAlive && !QXBattle.IsOutOfBattleFieldYMax(ai.unit.position.y, 0);

    protected bool IsInReach(Unit enemy, float searchRange) =>
        KestDir2D.DistanceLessThan(unit.position, enemy.position, Reach(enemy, searchRange));

    private float Reach(Unit enemy, float searchRange) => enemy.boundRadius + searchRange + unit.boundRadius;
    protected bool IsBehind(float y) => moveEndPosY > 0 ? y < unit.position.y : y > unit.position.y;

    /// <summary>The base, when it is in range and no turret guards it.</summary>
    public Unit? CanAttckEnemyBase()
    {
        if (!QXBattle.isBattleQX) return null;
        return IsEnemyBaseInRange(attackDistance * searchDisFactor) ?? (isBlocked ? IsEnemyBaseInRange(attackDistance) : null);
    }

    /// <summary>The turret, when it is in range.</summary>
    public Unit? CanAttckEnemyTurret()
    {
        if (!QXBattle.isBattleQX || enemyTurret == null) return null;
        return TurretDistance() < attackDistance * (isBlocked ? 1 : searchDisFactor) ? enemyTurret : null;
    }

    public Unit? CanAttckEnemyBaseOrTurret() => CanAttckEnemyBase() ?? CanAttckEnemyTurret();

    public Unit? IsEnemyBaseInRange(float dis)
    {
        if (isGuarded) return null;
        var y = unit.sceneObject.position.y;
        var range = dis - baseMargin;
        var isInRange = moveEndPosY > 0 ? y > moveEndPosY - range : y < moveEndPosY + range;
        return isInRange ? enemyBase : null;
    }

    public Unit? IsEnemyTurretInRange(float dis) => isGuarded && TurretDistance() < dis ? enemyTurret : null;

    private bool isGuarded => enemyTurret != null && enemyTurret.isAlive;
    private bool isBlocked => unit.mainFrame.Living() is { isBlocked: true };
    private float TurretDistance() => MathF.Abs(enemyTurret!.sceneObject.position.y - unit.sceneObject.position.y);

    /// <summary>How far it has come, counted in its direction of travel.</summary>
    private float Along(float y) => y * MathF.Sign(moveEndPosY);

    /// <summary>Whether it has come less than so far from the start line of a lane battle.</summary>
    protected bool IsNearHome(float distance) => QXBattle.isBattleQX && IsBackOf(0, distance - QXBattle.battleStartPosY);

    /// <summary>Some bosses come no farther, a little before the middle of the field.</summary>
    protected float holdLine => -300 * forward;

    public bool IsFrontOf(float point, float offset) => Along(unit.sceneObject.position.y - point) > offset && moveEndPosY != 0;
    public bool IsBackOf(float point, float offset) => Along(unit.sceneObject.position.y - point) < offset && moveEndPosY != 0;
    public bool IsFrontOfRelativeDistance(float relativeDis) => IsFrontOf(0, relativeDis - 10);
    public bool IsBackOfRelativeDistance(float relativeDis) => IsBackOf(0, relativeDis);
    public virtual bool IsStartCruiseModeFreeAttack() => IsFrontOf(0, startFreeAttackPosY - 100);
}
