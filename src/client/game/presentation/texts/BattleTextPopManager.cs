namespace Game;

/// <summary>Shows damage, heals and states as short texts over the field, and thins them out where many appear.</summary>
public partial class BattleTextPopManager : Component
{
    private const int noTexts = 0;
    internal const int thinnedOut = 1;

    /// <summary>Which texts appear: none, thinned out, or with any other value all. Texts in a colour of their own always do.</summary>
    public static int mode { get; private set; } = thinnedOut;

    private static readonly NumberTexts amounts = new(GetNumberString, usual: 5000);
    private static readonly NumberTexts gains = new(static number => "+" + Numbers.Text(number), usual: 2000);

    private static BattleTextPopManager? _manager;

    static BattleTextPopManager() => Engine.OnReset(Forget);

    /// <summary>Makes the one manager, and takes over the player's option.</summary>
    public static void Init()
    {
        if (_manager == null)
        {
            _manager = new SceneObject(nameof(BattleTextPopManager)).Add<BattleTextPopManager>();
            _manager.sceneObject.KeepAcrossScenes();
            _numberType = KestResourceLoad.LoadAsset<SceneObject>("Prefab/BattleMisc/Number");
            _manager.StartRoutine(Precreate());
        }
        UpdateMode();
    }

    public static void UpdateMode() => mode = QXOption.battleShowPopMode;

    private static void Forget()
    {
        _manager = null;
        _numberType = null;
        mode = thinnedOut;
        foreach (var free in _recycle) free.Clear();
        Array.Clear(popGrid);
    }

    /// <summary>Takes back all texts that are still shown.</summary>
    public static void FreeAll()
    {
        if (_manager != null) _manager.sceneObject.Broadcast("MC_Free");
    }

    public static void DrawDamageUnit(int number, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(DAMAGE_ON_SHIELD, playerId), number, p, crit, referenceSize);

    public static void DrawDamageShield(int number, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(DAMAGE_ON_SHIELD, playerId), number, p, crit, referenceSize);

    public static void DrawDamageArmor(int number, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(DAMAGE_ON_ARMOR, playerId), number, p, crit, referenceSize);

    public static void DrawAddHp(int number, int playerId, Vector3 p, bool crit, float referenceSize) =>
        DrawGain(ADD_HP, number, playerId, p, crit, referenceSize);

    public static void DrawAddShield(int number, int playerId, Vector3 p, bool crit, float referenceSize) =>
        DrawGain(ADD_SHIELD, number, playerId, p, crit, referenceSize);

    public static void DrawAddArmor(int number, int playerId, Vector3 p, bool crit, float referenceSize) =>
        DrawGain(ADD_ARMOR, number, playerId, p, crit, referenceSize);

    private static void DrawGain(int kind, int number, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(kind, playerId), gains.Of(number), p, crit, referenceSize);

    public static void DrawGoodState(string text, int playerId, Vector3 p, bool crit, float referenceSize) =>
        Draw(text, STATE_GOOD, playerId, p, crit, referenceSize);

    public static void DrawBadState(string text, int playerId, Vector3 p, bool crit, float referenceSize) =>
        Draw(text, STATE_BAD, playerId, p, crit, referenceSize);

    /// <summary>In the colour that a source of damage names; never as a critical hit.</summary>
    public static void Draw(int number, int colorIndex, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(colorIndex, playerId), number, p, false, referenceSize);

    public static void Draw(string text, int colorIndex, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(colorIndex, playerId), text, p, false, referenceSize);

    /// <summary>In a colour of its own, whatever the player's option says.</summary>
    public static void Draw(string text, Color color, Vector3 p, bool crit, float referenceSize)
    {
        if (isReady) _Get(COMMON).Show(p, crit, text, color, PopTextGridUse.invaild, referenceSize, fontSize, charSize);
    }

    /// <summary>Shows a text with two pulses, for what has to be noticed.</summary>
    public static void DrawPunch(string text, Color color, Vector3 p, float referenceSize)
    {
        if (isReady) _Get(COMMON).ShowPunch(p, text, color, PopTextGridUse.invaild, referenceSize, fontSize, charSize);
    }

    /// <summary>A short form: "10K", "12M".</summary>
    public static string GetNumberString(int number) => number switch
    {
        > 10_000_000 => Numbers.Text(number / 1_000_000) + "M",
        > 10_000 => Numbers.Text(number / 1_000) + "K",
        _ => Numbers.Text(number),
    };

    private static bool isReady => Common.isInBattle && _manager != null;

    private static bool IsShown(int typeIndex) => isReady && mode != noTexts && typeIndex >= 0;

    private static void _Draw(int typeIndex, int number, Vector3 p, bool crit, float referenceSize)
    {
        if (!IsShown(typeIndex)) return;
        var isThinned = mode == thinnedOut;
        if (!Claim(typeIndex, isNumber: true, isThinned ? number : -1, p, out var use)) return;
        if (isThinned && !use.grid.AdmitNumber(typeIndex, Math.Abs(number))) return;
        if (!isThinned) use.grid.counts[typeIndex].countNumber++;
        _Get(typeIndex).Show(p, crit, amounts.Of(number), use, referenceSize, fontSize, charSize);
    }

    private static void _Draw(int typeIndex, string text, Vector3 p, bool crit, float referenceSize)
    {
        if (!IsShown(typeIndex) || !Claim(typeIndex, isNumber: false, 0, p, out var use)) return;
        ref var count = ref use.grid.counts[typeIndex].countString;
        if (mode == thinnedOut && count > ConfigSystem._.BattleTextPopGridP1) return;
        count++;
        _Get(typeIndex).Show(p, crit, text, use, referenceSize, fontSize, charSize);
    }

    private static bool Claim(int typeIndex, bool isNumber, int number, Vector3 p, out PopTextGridUse use)
    {
        use = PopTextGridUse.Get(isNumber, number, typeIndex, p);
        if (!use.isValid) KestLog.Warning($"BattleTextPopManager,PopTextGridUse.Get return a invalid value: pos={p},typeIndex={typeIndex}");
        return use.isValid;
    }
}
