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

    protected void Mask(Color color, float fill) => (imageCDMask.color, imageCDMask.fillAmount) = (color, fill);

    protected void ShowDisabled()
    {
        if (disable)
        {
            Mask(grey, 0);
            Paint(spriteNoPoint, isBright: false);
        }
        panelDisable.SetActive(disable);
    }
}
