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
}
