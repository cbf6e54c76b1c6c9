/*
 * Moves and scales one pooled text from its start until it goes back to BattleTextPopManager. The
 * Show methods lead to Begin, which resets what an earlier use left behind and picks the direction
 * and length of the flight. OnStep then takes the text through flight, rest and shrinking by its
 * timer, and MC_Free returns it. Texts without a grid share _positionCounter, which makes texts
 * that follow each other fly different distances.
 */
namespace Game;

/// <summary>One text over the field: it flies a little way, stays for a moment and shrinks away.</summary>
public sealed class BattleTextPop : Component
{
    /// <summary>
    /// The flight time is a base that Begin multiplies by a factor. The other times count from the
    /// start of the text: a normal one shrinks from 0.9 to 1 second, a critical one from 1.15 to
    /// 1.25.
    /// </summary>
    private const float MOVE_TIME = 0.2f;
    private const float FACE_TIME = 0.9f;
    private const float SHOW_TIME = 1;
    private const float speed = 750;
    /// <summary>
    /// Twice the normal speed for half the time, so critical hits cover the same distance.
    /// </summary>
    private const float speedCrit = 1500;
    private const float FADE_TIME_CRIT = 1.15f;
    private const float SHOW_TIME_CRIT = 1.25f;
    private const float critScale = 1.25f;

    /// <summary>Two pulses of this length.</summary>
    private const float pulseTime = 0.2f;

    /// <summary>Above this height there is no room upwards.</summary>
    private const float ceiling = 1400;

    private const float depth = -9.5f;

    /// <summary>
    /// Runs from 0 to 7 and round again.
    /// </summary>
    private static int _positionCounter;

    public TextMesh textMesh = null!;
    public int typeIndex;
    public PopTextGridUse gridUse;

    private KestTextMeshLocalize? kestText;
    private bool crit;
    private bool punch;
    private bool shown;
    private float timer;

    /// <summary>Critical hits fly for half of it.</summary>
    private float moveTime = 0.1f;

    private float scale = 1;
    private Vector3 dir;

    static BattleTextPop() => Engine.OnReset(() => _positionCounter = 0);

    private float fadeStart => crit ? FADE_TIME_CRIT : FACE_TIME;
    private float end => crit ? SHOW_TIME_CRIT : SHOW_TIME;

    protected override void OnCreate()
    {
        textMesh = sceneObject.Get<TextMesh>()!;
        kestText = sceneObject.Get<KestTextMeshLocalize>();
        (textMesh.sortingLayer, textMesh.sortingOrder) = (SortingLayer.UIInGame, 0);
    }

    public void Show(Vector3 p, bool crit, string info, in PopTextGridUse gridUse, float referenceSize, int fontSize, float charSize)
    {
        // Only this overload adds the font adjustment of the localized text; without that
        // component it is 0.
        var adjust = kestText != null ? kestText.adjust : 0;
        Begin(p, crit, crit, info, gridUse, referenceSize, fontSize + adjust, charSize);
    }

    /// <summary>In a colour of its own.</summary>
    public void Show(Vector3 p, bool crit, string info, Color color, in PopTextGridUse gridUse, float referenceSize, int fontSize,
        float charSize)
    {
        textMesh.color = color;
        Begin(p, crit, false, info, gridUse, referenceSize, fontSize, charSize);
    }

    public void ShowPunch(Vector3 p, string info, Color color, in PopTextGridUse gridUse, float referenceSize, int fontSize, float charSize)
    {
        Show(p, true, info, color, gridUse, referenceSize, fontSize, charSize);
        // Has to follow Show, because Begin has just set it to false.
        punch = true;
    }

    private void Begin(Vector3 p, bool crit, bool punch, string info, in PopTextGridUse gridUse, float referenceSize, int fontSize,
        float charSize)
    {
        this.gridUse = gridUse;
        this.crit = crit;
        this.punch = punch;
        timer = 0;
        scale = crit ? critScale : 1;
        shown = true;
        var (sideways, factor) = _GetDirAndFactor(referenceSize);
        moveTime = factor * MOVE_TIME;
        // A text that starts above the ceiling flies down, and without the lift of 30 that the
        // others get.
        var sinks = p.y > ceiling;
        dir = new Vector3(sideways, sinks ? -1 : 1);
        sceneObject.position = new Vector3(p.x, sinks ? p.y : p.y + 30, depth);
        textMesh.text = info;
        textMesh.fontSize = fontSize;
        textMesh.characterSize = charSize;
        // An earlier use ended with the text shrunk to almost nothing. This uses scale, so it must
        // come after scale is set.
        Resize(1);
    }

    /// <summary>Texts of one place spread out: each one flies another way, the next one farther.</summary>
    private (float sideways, float factor) _GetDirAndFactor(float referenceSize)
    {
        // Divided by speed because the flight multiplies by it again. A negative reference size
        // turns the sideways drift off.
        var spread = referenceSize < 0 ? 0 : LookRandom.Range(-1f, 1f) / speed;
        if (gridUse.isValid)
        {
            // The drift comes to random value times reference size times factor: 0.5, 100 and 0.5
            // give 25 units. In the thinned-out mode texts go straight up or down.
            var sideways = BattleTextPopManager.mode == BattleTextPopManager.thinnedOut ? 0 : spread * referenceSize / MOVE_TIME;
            return (sideways, gridUse.grid.GetCounter(5) * 0.4f + 0.5f);
        }
        // Gives 0.75 for counter 0 and 1.45 for 7, which is a flight of 0.15 to 0.29 seconds, or
        // 112.5 to 217.5 units up or down.
        var factor = _positionCounter * 0.1f + 0.75f;
        _positionCounter = (_positionCounter + 1) % 8;
        return (spread * MathF.Min(referenceSize, 200) / moveTime, factor);
    }

    protected override void OnStep()
    {
        // A pause holds the timer as well, so the text goes on later from where it stood.
        if (KestGlobal.pause || !shown) return;
        timer += Time.step;
        var flight = crit ? moveTime / 2 : moveTime;
        if (timer > end) MC_Free();
        else if (timer < flight) sceneObject.localPosition += dir * ((crit ? speedCrit : speed) * Time.step);
        else if (timer > fadeStart) Resize(1 - (timer - fadeStart) / (end - fadeStart));
        else if (punch) Resize(Pulse(timer - flight));
    }

    /// <summary>
    /// Starts when the flight ends and gives exactly 1 after 0.4 seconds, so the text rests at its
    /// normal size until it shrinks.
    /// </summary>
    private static float Pulse(float time) => time > 2 * pulseTime ? 1 : 1 + 0.25f * Wave.Triangle(time, pulseTime / 2);

    private void Resize(float part) => sceneObject.localScale = new Vector3(scale * part, scale * part, 1);

    /// <summary>Goes back to the pool, if it is shown.</summary>
    public void MC_Free()
    {
        if (!shown) return;
        // Cleared before the handover, so a second call can't put the same text into the pool
        // twice.
        shown = false;
        BattleTextPopManager.Free(this);
    }
}
