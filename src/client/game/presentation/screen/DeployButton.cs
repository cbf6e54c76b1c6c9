namespace Game;

/// <summary>Base of the buttons at the lower edge, from which units and skills are dragged onto the lanes.</summary>
public abstract class DeployButton : Component
{
    /// <summary>What is dragged hangs in front of the battle.</summary>
    protected const float previewDepth = -9;

    private const float pulseTime = 0.2f;

    /// <summary>How dark an icon is that can't be used now.</summary>
    private static readonly Color shade = new(0.45f, 0.5f, 0.6f);

    [Authored] public Image imageIcon = null!;

    /// <summary>Flashes once when the button becomes ready.</summary>
    [Authored] public Image imageLight = null!;

    [Authored] public Image imageFrame = null!;
    [Authored] public Sprite spriteNoPoint = null!;
    [Authored] public Sprite spriteHighlight = null!;

    /// <summary>Covers a button that does nothing in this battle.</summary>
    [Authored] public SceneObject panelDisable = null!;

    public QX2PlayerBuilding building = null!;

    /// <summary>The button does nothing.</summary>
    [Authored] public bool disable;

    /// <summary>The button was ready when it was painted last.</summary>
    protected bool lastReadyState;

    private protected LaneDrag drag = null!;

    protected static Sprite? Icon(string folder, string name) => KestResourceManager.instance!.LoadAsset_Sprite($"GUI/{folder}", name);
    protected static Sprite? noIcon => Icon("CommonIcon", "None");

    /// <summary>Skills and custom units come with the end of the first tutorial.</summary>
    protected static bool isTutorialDone => QXWorldData.userState.HasTutorial("T1", false);

    /// <summary>Switches the ready light on or off; switched on, it flashes again at the next chance.</summary>
    public void SetLightEnable(bool yes)
    {
        imageLight.enabled = yes;
        if (yes) lastReadyState = false;
    }

    /// <summary>An object that is dragged over the field, hidden until then.</summary>
    protected static SceneObject MakePreview(string template, float depth)
    {
        var preview = SceneObject.Instantiate(KestResourceLoad.LoadAsset<SceneObject>($"Prefab/BattleMisc/{template}")!);
        preview.SetActive(false);
        preview.position = new Vector3(0, 0, depth);
        preview.up = Vector3.up;
        return preview;
    }

    protected void Paint(Sprite frame, bool isBright = true)
    {
        imageFrame.sprite = frame;
        imageIcon.color = isBright ? Color.white : shade;
    }

    /// <summary>Notes whether it is ready; true in the first frame of being so.</summary>
    protected bool Becomes(bool ready)
    {
        var isNew = ready && !lastReadyState;
        lastReadyState = ready;
        return isNew;
    }

    protected void Pulse()
    {
        Tweens.Kill(imageLight);
        Tweens.Fade(imageLight, 1, pulseTime).From(0).Loops(2, Loop.ThereAndBack).Unscaled();
    }
}
