using Game;

namespace KestUI;

/// <summary>A layer over the whole screen that swallows all touches while it is shown.</summary>
public class KestFullScreenBlock : Component
{
    private const float longTime = 5;

    /// <summary>The class that shows the block, for the log.</summary>
    private string mark = "";

    /// <summary>Each keeps it up until it lets go, whoever hides it meanwhile.</summary>
    private readonly HashSet<object> holders = [];

    private bool isAskedFor;
    private float showTimer;
    private bool inAutoHide;
    private float autoHideTimer;

    public bool shown => isAskedFor || holders.Count > 0;

    protected override void OnCreate()
    {
        sceneObject.localPosition = default;
        sceneObject.uiRect!.Fill();
        if (!shown) sceneObject.SetActive(false);
    }

    public void Show() => Begin("", null);
    public void Show(string mark) => Begin(mark, null);

    /// <summary>Hides by itself after some real time; a block that does so already can only be given more.</summary>
    public void Show(float autoHide) => Show("", autoHide);

    public void Show(string mark, float autoHide)
    {
        if (!isAskedFor) Begin(mark, autoHide);
        else if (inAutoHide)
        {
            this.mark = mark;
            autoHideTimer = Math.Max(autoHideTimer, autoHide);
        }
    }

    private void Begin(string mark, float? autoHide)
    {
        if (isAskedFor) return;
        isAskedFor = true;
        sceneObject.SetActive(true);
        this.mark = mark;
        inAutoHide = autoHide is not null;
        autoHideTimer = autoHide ?? 0;
    }

    public void Hide()
    {
        isAskedFor = inAutoHide = false;
        sceneObject.SetActive(shown);
    }

    public void Hold(object holder)
    {
        holders.Add(holder);
        sceneObject.SetActive(true);
    }

    public void Release(object holder)
    {
        holders.Remove(holder);
        sceneObject.SetActive(shown);
    }

    /// <summary>Hides it, whoever holds it.</summary>
    public void Clear()
    {
        holders.Clear();
        Hide();
    }

    protected override void OnDisable()
    {
        showTimer = 0;
        mark = "";
    }

    protected override void OnStep()
    {
        showTimer = isAskedFor ? showTimer + Time.unscaledStep : 0;
        if (!inAutoHide) return;
        autoHideTimer -= Time.unscaledStep;
        if (autoHideTimer <= 0) Hide();
        if (showTimer <= longTime || mark == "" || !inAutoHide) return;
        KestLog.Warning($"KestFullScreenBlock show long time: {mark},inAutoHide={inAutoHide},autoHideTimer={Numbers.Text(autoHideTimer)}");
        Hide();
    }
}
