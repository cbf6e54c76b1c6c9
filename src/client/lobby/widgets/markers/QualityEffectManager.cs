/*
 * Matches glow objects to icons through a list of tasks, one per icon. Get and Free only edit that
 * list and take glows back; OnStep walks it and attaches what is missing, from the parked glows or
 * as new copies of the templates. Init must run first, since Get and Free do nothing without an
 * instance, and ResObjectLoad before the requests, since a request that finds no template is
 * dropped. Free has to come before an icon is destroyed, or its glows are lost to the pool.
 */
namespace Game;

/// <summary>
/// Lays the glows of quality and stars over icons, a few in each frame, and keeps those that come back for the next icon.
/// </summary>
[OpenToRules("Each scene begins with its managers")]
public sealed class QualityEffectManager : Component
{
    public const int qualityMax = 14;
    public const int starLevelMax = 6;

    internal const string folder = "GUI/Effect";
    private const int mostPerFrame = 4;

    /// <summary>The row of the tables that holds the glows of quality; those of stars stand in the rows of their levels.</summary>
    private const int qualityRow = 0;

    /// <summary>
    /// Static, so they outlive the manager and are cleared on an engine reset; column 0 is not
    /// loaded, so quality 0 has no glow.
    /// </summary>
    private static readonly SceneObject?[,] templates = new SceneObject?[starLevelMax, qualityMax];

    private readonly Queue<SceneObject>?[,] parked = new Queue<SceneObject>?[starLevelMax, qualityMax];
    private readonly LinkedList<QualityEffectCreateTask> tasks = [];
    /// <summary>
    /// The next task to serve; it outlasts the frame, and null makes the next step start at the
    /// head of the list.
    /// </summary>
    private LinkedListNode<QualityEffectCreateTask>? tasksCursor;

    /// <summary>How many more glows this frame may attach.</summary>
    private int budget;

    static QualityEffectManager() => Engine.OnReset(() =>
    {
        instance = null;
        Array.Clear(templates);
    });

    public static QualityEffectManager? instance { get; private set; }

    public static void Init(SceneObject? pool)
    {
        if (instance != null) return;
        instance = (pool.Living() ?? new SceneObject(nameof(QualityEffectManager))).GetOrAdd<QualityEffectManager>();
        instance.sceneObject.root.KeepAcrossScenes();
    }

    public static void ResObjectLoad()
    {
        for (var row = 0; row < starLevelMax; row++)
            for (var quality = 1; quality < qualityMax; quality++)
            {
                if (templates[row, quality] != null) continue;
                var file = row == qualityRow ? $"QualityEffect{quality}" : $"StarUp{row}Effect{quality}";
                templates[row, quality] = KestResourceManager.instance!.LoadAsset_SceneObject(folder, file);
            }
    }

    /// <summary>Asks for the glows of an icon, in place of those that it has.</summary>
    public static void Get(UIRect parent, int quality, int star) => instance.Living()?.Request(parent, quality, star);

    public static void Free(UIRect parent)
    {
        if (instance != null && instance.Find(parent) is { } node) instance.Remove(node);
    }

    internal static float WidthOf(UIRect icon) => icon.width > 0 ? icon.width : icon.size.length;

    private static SceneObject? TemplateOf(int row, int quality) =>
        row is >= 0 and < starLevelMax && quality is >= 0 and < qualityMax ? templates[row, quality] : null;

    private static bool HasStarUp(int starLevel, int quality) => starLevel > 0 && TemplateOf(starLevel, quality) != null;

    private void Request(UIRect parent, int quality, int star)
    {
        var starLevel = QualityEffectCreateTask.StarLevelOf(quality, star);
        var node = Find(parent) ?? tasks.AddLast(new QualityEffectCreateTask(parent));
        var task = node.Value;
        // Works with the task's old quality and stars, which name the queue that a glow belongs
        // to, so both releases must come before these are overwritten.
        if (task.quality != quality) Release(ref task.effectQuality, qualityRow, task.quality);
        // Going from 7 to 9 stars stays at level 1 and keeps the glow; going from 9 to 10 reaches
        // level 2 and gives it back.
        if (task.quality != quality || task.starLevel != starLevel) Release(ref task.effectStarUp, task.starLevel, task.quality);
        (task.quality, task.star) = (quality, star);
        // A request for quality 0 ends here, which makes it work like Free.
        if (TemplateOf(qualityRow, quality) == null && !HasStarUp(starLevel, quality)) Remove(node);
    }

    /// <summary>
    /// Compares by identity, so the task of an icon that is already destroyed is found too.
    /// </summary>
    private LinkedListNode<QualityEffectCreateTask>? Find(UIRect parent)
    {
        var node = tasks.First;
        while (node is not null && !ReferenceEquals(node.Value.parent, parent)) node = node.Next;
        return node;
    }

    private void Remove(LinkedListNode<QualityEffectCreateTask> node)
    {
        var task = node.Value;
        Release(ref task.effectQuality, qualityRow, task.quality);
        Release(ref task.effectStarUp, task.starLevel, task.quality);
        // A removed node has no Next, so the cursor must move on before the removal, or the walk
        // would end early.
        if (tasksCursor == node) tasksCursor = node.Next;
        tasks.Remove(node);
    }

    private void Release(ref SceneObject? effect, int row, int quality)
    {
        // A glow is destroyed with the icon that it lies on.
        if (effect != null)
        {
            effect.SetActive(false);
            effect.SetParent(sceneObject, keepWorld: false);
            effect.position = KestMath.faraway2D;
            (parked[row, quality] ??= []).Enqueue(effect);
        }
        effect = null;
    }

    protected override void OnStep()
    {
        budget = mostPerFrame;
        tasksCursor ??= tasks.First;
        while (tasksCursor is { } node)
        {
            if (node.Value.parent == null)
            {
                Remove(node);
                continue;
            }
            Serve(node.Value);
            // The cursor stays on this task, as the budget may have run out before its star glow:
            // a newly made quality glow leaves nothing for it in this frame.
            if (budget == 0) return;
            tasksCursor = node.Next;
        }
    }

    private void Serve(QualityEffectCreateTask task)
    {
        if (task.effectQuality == null && TemplateOf(qualityRow, task.quality) != null)
            task.effectQuality = Attach(task, qualityRow, ScaleFor(WidthOf(task.parent)));
        if (budget > 0 && task.effectStarUp == null && HasStarUp(task.starLevel, task.quality))
            task.effectStarUp = Attach(task, task.starLevel, 1);
    }

    /// <summary>
    /// The first arm that fits wins. Widths up to 120 keep scale 1; beyond that the scale grows
    /// with the width inside each band: 130 gives 1.04, 200 gives 2 × 0.9 × 0.8 = 1.44 and 300
    /// gives 3 × 0.75 × 0.8 = 1.8.
    /// </summary>
    private static float ScaleFor(float width) => width switch
    {
        >= 249 => width / 100 * 0.75f * 0.8f,
        >= 149 => width / 100 * 0.9f * 0.8f,
        > 120 => width / 100 * 0.8f,
        _ => 1,
    };

    /// <summary>Making a new glow takes all that is left of the frame's budget.</summary>
    private SceneObject Attach(QualityEffectCreateTask task, int row, float scale)
    {
        var isParked = parked[row, task.quality] is { Count: > 0 };
        budget = isParked ? budget - 1 : 0;
        var effect = isParked ? parked[row, task.quality]!.Dequeue() : SceneObject.Instantiate(templates[row, task.quality]!);
        effect.SetParent(task.parent.sceneObject, keepWorld: false);
        effect.GetOrAdd<UIRect>().Fill();
        effect.localScale = new Vector3(scale, scale, 1);
        effect.SetActive(true);
        return effect;
    }
}
