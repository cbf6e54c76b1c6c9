/*
 * Draws a number as a row of digit sprites that fly off, fade and go back to a pool. The public
 * methods pick one of three sheets and meet in DrawNumber, which takes renderers from
 * m_NumberQueue, lays them out around the given point and keeps them together as an item. OnStep
 * moves the items on and returns their digits when their time is over. A renderer is either in the
 * queue or in one item, never in both. The instance is made on first use.
 */
namespace Game;

/// <summary>Draws numbers with pictures of digits in three colours, which fly off and fade.</summary>
public sealed class NumberDraw : Component
{
    private const float speed = 200;
    private const float moveTime = 0.2f;
    private const float fadeTime = 0.5f;
    private const float showTime = 0.75f;
    /// <summary>
    /// Twice the speed for half the time, so critical numbers fly about as far as others: 400 * 0.1
    /// = 200 * 0.2 = 40.
    /// </summary>
    private const float speedCrit = 400;
    private const float moveTimeCrit = 0.1f;
    private const float depth = -5;

    /// <summary>The first character of the sheets; the others follow in the order of ASCII.</summary>
    private const char first = ',';

    private const int prepared = 50;

    private static NumberDraw? m_Instance;

    private readonly Queue<SpriteRenderer> m_NumberQueue = [];
    private readonly List<NumberItem> m_Items = [];
    private List<Sprite> numbers1 = [];
    private List<Sprite> numbers2 = [];
    private List<Sprite> numbers3 = [];

    static NumberDraw() => Engine.OnReset(() => m_Instance = null);

    public static NumberDraw instance => m_Instance == null ? Init() : m_Instance;

    /// <summary>A number on its way.</summary>
    private sealed class NumberItem
    {
        public readonly List<SpriteRenderer> numberList = [];
        public bool crit;
        public float timer;
        public Vector3 dir;
    }

    public static NumberDraw Init()
    {
        var misc = SceneObject.FindActive("Misc") ?? new SceneObject("Misc");
        return m_Instance = new SceneObject(nameof(NumberDraw), misc).Add<NumberDraw>();
    }

    protected override void OnCreate()
    {
        numbers1 = Assets.LoadWithParts<Sprite>("Misc/Image/number");
        numbers2 = Assets.LoadWithParts<Sprite>("Misc/Image/number2");
        numbers3 = Assets.LoadWithParts<Sprite>("Misc/Image/number3");
        Alloc(prepared);
    }

    protected override void OnDestroy() => m_Instance = null;

    /// <summary>
    /// Faction 1 gets the sheet of DrawNumberRed, any other the one of DrawNumberGreen.
    /// </summary>
    public void DrawDamageUnit(int number, int damagedFaction, Vector3 p, bool crit) =>
        DrawNumber(damagedFaction == 1 ? numbers3 : numbers1, number, p, crit);
    public void DrawDamageShield(int number, int damagedFaction, Vector3 p, bool crit) => DrawNumberYellow(number, p, crit);
    public void DrawDamageArmor(int number, int damagedFaction, Vector3 p, bool crit) => DrawNumberRed(number, p, crit);
    public void DrawNumberGreen(int number, Vector3 p, bool crit) => DrawNumber(numbers1, number, p, crit);
    public void DrawNumberYellow(int number, Vector3 p, bool crit) => DrawNumber(numbers2, number, p, crit);
    public void DrawNumberRed(int number, Vector3 p, bool crit) => DrawNumber(numbers3, number, p, crit);

    private void DrawNumber(List<Sprite> sprites, int number, Vector3 p, bool crit)
    {
        var text = Numbers.Text(number);
        // Has to come before the loop, where Dequeue would throw on an empty queue.
        Alloc(text.Length);
        // Numbers above the middle fly down and the others up, with a random slant to the side.
        var item = new NumberItem { crit = crit, dir = new Vector3(LookRandom.Range(-0.5f, 0.5f), p.y > 0 ? -1 : 1) };
        var scale = crit ? 2 : 1;
        // Begins half the width of the row to the left: three digits of 20 at scale 2 are 120 wide
        // and start 60 before p.x.
        var x = p.x - text.Sum(digit => sprites[digit - first].size.x) * scale / 2;
        foreach (var character in text)
        {
            var digit = m_NumberQueue.Dequeue();
            // The code of ',' is 44, so '-' takes sprite 1 and '0' sprite 4.
            digit.sprite = sprites[character - first];
            // Undoes the fade that the last use left on the renderer.
            digit.color = Color.white;
            digit.sceneObject.position = new Vector3(x, p.y, depth);
            digit.sceneObject.localScale = new Vector3(scale, scale, 1);
            item.numberList.Add(digit);
            x += scale * digit.sprite.size.x;
        }
        m_Items.Add(item);
    }

    /// <summary>Sees that so many digits are free.</summary>
    private void Alloc(int count)
    {
        while (m_NumberQueue.Count < count) Free(new SceneObject("Number", sceneObject).Add<SpriteRenderer>());
    }

    private void Free(SpriteRenderer digit)
    {
        // The object stays active; without a sprite and far away it just isn't seen.
        digit.sprite = null;
        digit.sceneObject.localPosition = Const.FAR_AWAY;
        m_NumberQueue.Enqueue(digit);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        foreach (var item in m_Items) Move(item);
        // Has to use the same test as Move, which has just freed these digits; an item left in the
        // list would free them again.
        m_Items.RemoveAll(static item => item.timer > showTime);
    }

    private void Move(NumberItem item)
    {
        item.timer += Time.step;
        if (item.timer > showTime)
        {
            item.numberList.ForEach(Free);
            return;
        }
        var moves = item.timer < (item.crit ? moveTimeCrit : moveTime);
        var way = item.dir * ((item.crit ? speedCrit : speed) * Time.step);
        foreach (var digit in item.numberList)
        {
            if (moves) digit.sceneObject.position += way;
            // Falls from 1 to 0 over the last 0.25 seconds, hence the 4: at 0.6 it is 1 - 0.1 * 4
            // = 0.6. It has to change along with fadeTime and showTime.
            if (item.timer > fadeTime) digit.color = Color.white.WithAlpha(1 - (item.timer - fadeTime) * 4);
        }
    }
}
