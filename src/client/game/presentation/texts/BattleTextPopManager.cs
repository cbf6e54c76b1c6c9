/*
 * Turns battle events into pooled texts over the field. Texts of a side get a type index and end
 * in one of the two _Draw methods, which check the mode, claim a cell of popGrid, let its counters
 * decide, and then show a text from _recycle. Free goes the other way: it lowers the counters of
 * the cell and parks the text in the queue of its type. Texts with a colour of their own skip mode
 * and counters. Init has to run first; without a manager, or outside a battle, drawing does
 * nothing.
 */
namespace Game;

/// <summary>Shows damage, heals and states as short texts over the field, and thins them out where many appear.</summary>
public class BattleTextPopManager : Component
{
    // The kinds of texts that each side has, which choose the colour.
    public const int DAMAGE = 0;
    public const int DAMAGE_ON_SHIELD = 1;
    public const int DAMAGE_ON_ARMOR = 2;
    public const int DAMAGE_SPECIAL1 = 3;
    public const int DAMAGE_SPECIAL2 = 4;
    public const int DAMAGE_SPECIAL3 = 5;
    public const int ADD_HP = 6;
    public const int ADD_SHIELD = 7;
    public const int ADD_ARMOR = 8;
    public const int ADD_MAGIC = 9;
    public const int ADD_SPECIAL1 = 10;
    public const int ADD_SPECIAL2 = 11;
    public const int ADD_SPECIAL3 = 12;
    public const int STATE_GOOD = 13;
    public const int STATE_BAD = 14;
    public const int STATE_SPECIAL1 = 15;
    public const int STATE_SPECIAL2 = 16;
    public const int STATE_SPECIAL3 = 17;
    public const int OTHER1 = 18;
    public const int OTHER2 = 19;
    public const int PLAYER_COLOR_SIZE = 20;
    public const int PLAYER_COUNT_COUNT = 2;

    /// <summary>Kinds that belong to no player, behind those of both.</summary>
    public const int COMMOM_OTHER = 0;

    public const int COMMON_NO_SPECIFIED = 1;
    public const int COMMON_COLOR_SIZE = 20;

    /// <summary>Kinds of both players, then the common ones.</summary>
    internal const int typeCount = PLAYER_COLOR_SIZE * PLAYER_COUNT_COUNT + COMMON_COLOR_SIZE;

    private const int COMMON = PLAYER_COLOR_SIZE * PLAYER_COUNT_COUNT + COMMON_NO_SPECIFIED;

    private const int noTexts = 0;
    internal const int thinnedOut = 1;
    private const int fontSize = QXConst.battlePopTextFontSize;
    private const int charSize = QXConst.battlePopTextCharSize;
    internal const int gridCount = 100 * 100;

    /// <summary>
    /// Texts for 0 to 4999 are written when the class is first used, others on demand.
    /// GetNumberString cuts and doesn't round: 10000 stays "10000", while 19999 becomes "19K".
    /// </summary>
    private static readonly NumberTexts amounts = new(GetNumberString, usual: 5000);
    private static readonly NumberTexts gains = new(static number => "+" + Numbers.Text(number), usual: 2000);

    /// <summary>The cells of the field, made ahead where ships fight, and elsewhere when their first text appears.</summary>
    public static readonly PopTextGrid?[] popGrid = new PopTextGrid?[gridCount];

    /// <summary>How many texts of each kind are made ahead, for each side.</summary>
    private static readonly int[] precraeteCount = [20, 20, 20, 0, 0, 0, 10, 10, 10, 0, 0, 0, 0, 20, 20, 0, 0, 0, 0, 0];

    /// <summary>
    /// One queue for each type index, so a parked text already has the colour of its type.
    /// </summary>
    private static readonly Queue<BattleTextPop>[] _recycle = [.. Enumerable.Range(0, typeCount).Select(_ => new Queue<BattleTextPop>())];

    public static readonly Color[] colorType =
    [
        .. Colors("FF0000FF FF7C7CFF FF7C7CFF C1AFFFFF 02DDF8FF FF0000FF 3CA1FFFF 89AEFFFF 3CA1FFFF 3CA1FFFF"),
        .. Colors("3CA1FFFF 3CA1FFFF 3CA1FFFF 00FFFFFF FF0000FF 00FFFFFF 00FFFFFF 00FFFFFF 00FFFFFF 00FFFFFF"),
        .. Colors("00FFFFFF A8FAFDFF A8FAFDFF F6DF32FF F802AFFF 00FFFFFF 00FF00FF 90FF90FF 90FF90FF 90FF90FF"),
        .. Colors("90FF90FF 90FF90FF 90FF90FF FF0000FF 00FFFFFF FF0000FF FF0000FF FF0000FF FF0000FF FF0000FF"),
        new(1, 0.92156863f, 0.015686275f), Color.white,
    ];

    private static BattleTextPopManager? _manager;
    private static SceneObject? _numberType;

    /// <summary>
    /// Static fields outlive an engine reset, so Forget has to drop what refers to objects of the
    /// run before.
    /// </summary>
    static BattleTextPopManager() => Engine.OnReset(Forget);

    /// <summary>Which texts appear: none, thinned out, or with any other value all. Texts in a colour of their own always do.</summary>
    public static int mode { get; private set; } = thinnedOut;

    /// <summary>Makes the one manager, and takes over the player's option.</summary>
    public static void Init()
    {
        // A second call finds the manager and only reads the option again. Manager and prefab must
        // both be set before Precreate runs, because Make reads them.
        if (_manager == null)
        {
            _manager = new SceneObject(nameof(BattleTextPopManager)).Add<BattleTextPopManager>();
            _manager.sceneObject.KeepAcrossScenes();
            _numberType = KestResourceLoad.LoadAsset<SceneObject>("Prefab/BattleMisc/Number");
            _manager.StartRoutine(Precreate());
        }
        UpdateMode();
    }

    /// <summary>
    /// Has to be called when the option changes, since drawing looks only at the copy in mode.
    /// </summary>
    public static void UpdateMode() => mode = QXOption.battleShowPopMode;

    private static void Forget()
    {
        _manager = null;
        _numberType = null;
        mode = thinnedOut;
        // Parked texts and counts of one run must not reach the next. The cells come back through
        // Precreate, or when a text first asks for one.
        foreach (var free in _recycle) free.Clear();
        Array.Clear(popGrid);
    }

    /// <summary>Takes back all texts that are still shown.</summary>
    public static void FreeAll()
    {
        // Goes through the manager's object, which Make passes along for each new text. The
        // receivers are found by this name, so a rename there has to be matched here.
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

    /// <summary>
    /// Goes on as a string because of the "+", so gains are thinned out by how many texts of the
    /// type the cell shows, not by how large they are.
    /// </summary>
    private static void DrawGain(int kind, int number, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(kind, playerId), gains.Of(number), p, crit, referenceSize);

    public static void DrawGoodState(string text, int playerId, Vector3 p, bool crit, float referenceSize) =>
        Draw(text, STATE_GOOD, playerId, p, crit, referenceSize);

    public static void DrawBadState(string text, int playerId, Vector3 p, bool crit, float referenceSize) =>
        Draw(text, STATE_BAD, playerId, p, crit, referenceSize);

    /// <summary>In the colour that a source of damage names; never as a critical hit.</summary>
    public static void Draw(int number, int colorIndex, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(colorIndex, playerId), number, p, false, referenceSize);

    /// <summary>
    /// The good and bad states take this way too, and count among the strings of their cell.
    /// </summary>
    public static void Draw(string text, int colorIndex, int playerId, Vector3 p, bool crit, float referenceSize) =>
        _Draw(TypeOf(colorIndex, playerId), text, p, false, referenceSize);

    /// <summary>In a colour of its own, whatever the player's option says.</summary>
    public static void Draw(string text, Color color, Vector3 p, bool crit, float referenceSize)
    {
        // With an invalid claim, Free leaves the counters alone, as this text was never counted.
        // The colour goes along with the call, so one queue serves every colour.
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

    /// <summary>
    /// TypeOf gives -1 for a player below 0, which has to stop here before it is used as an index.
    /// </summary>
    private static bool IsShown(int typeIndex) => isReady && mode != noTexts && typeIndex >= 0;

    private static void _Draw(int typeIndex, int number, Vector3 p, bool crit, float referenceSize)
    {
        if (!IsShown(typeIndex)) return;
        var isThinned = mode == thinnedOut;
        // In the mode that shows all, -1 tells Release that nothing was added to sumNumber, so
        // only countNumber goes down again. The claim itself counts nothing yet and can be dropped
        // without a release.
        if (!Claim(typeIndex, isNumber: true, isThinned ? number : -1, p, out var use)) return;
        // AdmitNumber does the counting itself when it lets a number through, so the line after it
        // counts only for the mode that shows all.
        if (isThinned && !use.grid.AdmitNumber(typeIndex, Math.Abs(number))) return;
        if (!isThinned) use.grid.counts[typeIndex].countNumber++;
        _Get(typeIndex).Show(p, crit, amounts.Of(number), use, referenceSize, fontSize, charSize);
    }

    private static void _Draw(int typeIndex, string text, Vector3 p, bool crit, float referenceSize)
    {
        if (!IsShown(typeIndex) || !Claim(typeIndex, isNumber: false, 0, p, out var use)) return;
        // A reference into the array of structs; with a copy, the increment below would be lost.
        ref var count = ref use.grid.counts[typeIndex].countString;
        if (mode == thinnedOut && count > ConfigSystem._.BattleTextPopGridP1) return;
        // Counts in every mode that shows texts, because Release lowers it again for each string
        // with a valid claim.
        count++;
        _Get(typeIndex).Show(p, crit, text, use, referenceSize, fontSize, charSize);
    }

    private static bool Claim(int typeIndex, bool isNumber, int number, Vector3 p, out PopTextGridUse use)
    {
        // Cells are 200 wide and begin at -10000: (450, -300) lies in column 52 and row 48, which
        // is cell 52 + 100 * 48 = 4852. An invalid place is logged and its text dropped.
        use = PopTextGridUse.Get(isNumber, number, typeIndex, p);
        if (!use.isValid) KestLog.Warning($"BattleTextPopManager,PopTextGridUse.Get return a invalid value: pos={p},typeIndex={typeIndex}");
        return use.isValid;
    }

    /// <summary>Makes the first texts before a battle needs them, one kind in each frame.</summary>
    private static IEnumerator<Wait> Precreate()
    {
        PopTextGridUse.MakeCells(QXConst.battleFieldMaxHalfX, QXConst.battleFieldMaxHalfY);
        for (var kind = 0; kind < PLAYER_COLOR_SIZE; kind++)
        {
            // Kind 0 makes 20 texts for each side, so 40 in its frame; together it is 260 texts
            // over 20 frames. Kinds with 0 use up a frame without work and get their texts from
            // Make when they are first drawn.
            for (var i = 0; i < precraeteCount[kind]; i++)
                for (var side = 0; side < PLAYER_COUNT_COUNT; side++) Park(Make(kind + side * PLAYER_COLOR_SIZE));
            yield return Wait.frame;
        }
    }

    private static BattleTextPop Make(int typeIndex)
    {
        // The type has to be set before Park, which finds the queue by it, and must not change
        // later, as the matching colour is set only here.
        var text = SceneObject.Instantiate(_numberType!, _manager!.sceneObject).Get<BattleTextPop>()!;
        text.typeIndex = typeIndex;
        text.textMesh.color = colorType[typeIndex];
        return text;
    }

    private static BattleTextPop _Get(int typeIndex)
    {
        // An empty queue is no limit: another text is made, and joins the queue once it is freed.
        if (!_recycle[typeIndex].TryDequeue(out var text)) return Make(typeIndex);
        text.sceneObject.SetActive(true);
        return text;
    }

    /// <summary>Takes a text back, which then no longer counts in its place.</summary>
    public static void Free(BattleTextPop text)
    {
        // Without the check, the grid of an invalid claim would read popGrid[-1]. Call this once
        // for each time a text is shown; a second call would lower the counters again and queue
        // the text twice.
        if (text.gridUse.isValid) text.gridUse.grid.Release(text.gridUse);
        Park(text);
    }

    /// <summary>
    /// Leaves the counters alone, so that Precreate can use it for texts that were never shown.
    /// </summary>
    private static void Park(BattleTextPop text)
    {
        text.sceneObject.SetActive(false);
        _recycle[text.typeIndex].Enqueue(text);
    }

    /// <summary>
    /// Needs exactly one blank between the values, as Split would otherwise hand on an empty one.
    /// </summary>
    private static IEnumerable<Color> Colors(string values) => values.Split(' ').Select(KestColor.HexStrToColor);

    /// <summary>The kind of one side; -1 when the player belongs to none.</summary>
    private static int TypeOf(int kind, int playerId) => playerId < 0 ? -1 : kind + playerId % PLAYER_COUNT_COUNT * PLAYER_COLOR_SIZE;

    /// <summary>
    /// Faction 1 shares its block with player 0, and faction 2 with player 1; the + 1 makes up for
    /// that shift.
    /// </summary>
    public static int GetColorIndex(int indexInFaction, int faction) =>
        indexInFaction + (faction + 1) % PLAYER_COUNT_COUNT * PLAYER_COLOR_SIZE;
}
