namespace Game;

/// <summary>Base of the deploy buttons over which a mask turns while they cool down.</summary>
public abstract class CoolingButton : DeployButton
{
    protected static readonly Color grey = new(0.15f, 0.15f, 0.15f, 0.7f);
    protected static readonly Color cyan = new(0, 0.8f, 1, 0.4f);
    protected static readonly Color yellow = new(1, 1, 0, 0.4f);

    [Authored] public Image imageCDMask = null!;

    /// <summary>A valid drag is running.</summary>
    public bool beginDrag;

    /// <summary>Takes away what hangs above the finger, without any effect.</summary>
    public void EndDrag()
    {
        if (!beginDrag) return;
        drag.End();
        beginDrag = false;
    }

    protected void Show(Sprite frame, Color mask, float fill)
    {
        imageCDMask.color = mask;
        imageCDMask.fillAmount = fill;
        Paint(frame, isBright: frame != spriteNoPoint);
    }

    protected void ShowReady(Sprite frame)
    {
        if (beginDrag) Show(spriteHighlight, cyan, 1);
        else Show(frame, grey, 0);
        if (Becomes(true)) Pulse();
    }

    /// <summary>With the share of the cooldown that is left.</summary>
    protected void ShowCooling(float left)
    {
        lastReadyState = false;
        Show(spriteNoPoint, grey, left);
    }

    protected void ShowDisabled()
    {
        if (disable) ShowCooling(0);
        panelDisable.SetActive(disable);
    }
}
