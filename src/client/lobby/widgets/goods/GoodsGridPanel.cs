namespace Game;

/// <summary>Base of the cells that show a reward or a cost; a template sets only the pictures and texts that it has.</summary>
public abstract class GoodsGridPanel : Component
{
    private const float hintDistance = 50;

    [Authored] public Image? imageIcon;
    [Authored] public Image? imageGridBottom;
    [Authored] public Image? imageFrame;
    [Authored] public Image? imageQuality;
    [Authored] public Image? imageGlow;
    [Authored] public Text? textAmount;
    [Authored] public Text? textName;
    [Authored] public Text? textStar;
    [Authored] public bool useQualityColorToText;

    /// <summary>Holds the glow of the quality, so that it can lie behind the icon; without one the cell itself does.</summary>
    [Authored] public UIRect? effectHolder;

    private protected UIRect rect => sceneObject.uiRect!;
    private protected UIRect effectRect => effectHolder.Living() ?? rect;

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClickShowButton);

    // The glow belongs to a pool, and would be destroyed with the cell.
    internal void Discard()
    {
        QualityEffectManager.Free(effectRect);
        Destroy(sceneObject);
    }

    public abstract void Refresh();

    /// <summary>Shows anew only what can change while the goods stay the same.</summary>
    public abstract void RefreshState();

    public abstract void OnClickShowButton();

    private protected void ShowLooks(IGoods goods, Color glowColor, int star)
    {
        if (imageIcon != null)
        {
            imageIcon.sprite = goods.image;
            if (imageIcon.sprite == null) KestLog.Error($"reward image is null: {goods.clazz}:{goods.name}");
        }
        if (imageGlow != null) (imageGlow.sprite, imageGlow.color) = (goods.glow, glowColor.WithAlpha(imageGlow.color.a));
        if (imageGridBottom != null) imageGridBottom.sprite = goods.gridBottom;
        if (imageFrame != null) imageFrame.sprite = goods.frame;
        if (imageQuality != null) imageQuality.color = goods.qualityIconColor;
        if (textStar != null) textStar.text = star > 0 ? $"+{star}" : "";
        WriteInQuality(textName, goods.nameText, goods);
    }

    private protected void WriteInQuality(Text? text, string? words, IGoods goods)
    {
        if (text == null) return;
        text.text = words ?? "";
        if (useQualityColorToText) text.color = goods.qualityColor;
    }

    private protected void Explain(IGoods goods, bool withBalance)
    {
        var text = withBalance ? $"{goods.longDesc}\n({goods.balanceTextStr})" : goods.longDesc;
        KestPopupFixWidthWindow.ShowMsg(text, KestPopupWindowHelper.GetPopupScreenPoint(rect, new Vector2(0, 1), hintDistance));
    }
}
