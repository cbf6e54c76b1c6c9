namespace Game;

/// <summary>The cell of one cost; it is grey while the player can't pay, and a tap lets him pick the part that he pays with.</summary>
public class ConsumeGridPanel : GoodsGridPanel
{
    [Authored] public Text? textState;

    /// <summary>Shown while a part has yet to be picked.</summary>
    [Authored] public Image? imageNeedPick;

    [Authored] public Material? matDisable;

    /// <summary>Called when a part has been picked.</summary>
    public Action<ConsumeGridPanel>? refreshCallback;

    private Material? matOrign;

    public IConsume? consume { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        matOrign = imageIcon.Living()?.material;
    }

    public virtual void Show(IConsume consume, Action<ConsumeGridPanel>? refreshCallback)
    {
        (this.consume, this.refreshCallback) = (consume, refreshCallback);
        Refresh();
    }

    public override void Refresh()
    {
        if (consume is null) return;
        var glowColor = consume.isBalanceEnoughOrPicked ? consume.qualityIconColor : Color.grey;
        ShowLooks(consume, glowColor, star: (consume as ConsumePart)?.star ?? 0);
        RefreshState();
        QualityEffectManager.Get(effectRect, consume.quality, 0);
    }

    public override void RefreshState()
    {
        if (consume is null) return;
        var isPayable = consume.isBalanceEnoughOrPicked;
        if (imageNeedPick != null) imageNeedPick.enabled = consume.isNeedPick && !consume.isPicked;
        if (imageIcon != null) (imageIcon.sprite, imageIcon.material) = (consume.image, isPayable ? matOrign : matDisable);
        if (textState != null) textState.text = consume.stateText;
        if (textAmount != null) textAmount.text = QXUIUtils.GreyUnless(isPayable, consume.amountStr);
    }

    public override void OnClickShowButton()
    {
        if (consume is ConsumePart cost)
            PartWarehouseSelectMsgBox.Open(parts => Offer(cost, parts[0])).ShowSelect(cost.partFilter!, PartRType._Error, false);
        else if (consume is not null && RewardClazzHelper.IsAmountType(consume.clazz))
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
            Explain(consume, withBalance: true);
        }
    }

    /// <summary>A part with more stars than needed is taken only when the player insists.</summary>
    private void Offer(ConsumePart cost, DataPart part)
    {
        if (cost.star >= part.star) Pick(cost, part);
        else if (KestModalDialogManager.ShowWindow_MessageBoxYesNo() is { } box)
            box.ShowMsg("StarUpMore").callDict[ModalDialogExitCode.Yes] = _ => Pick(cost, part);
    }

    private void Pick(ConsumePart cost, DataPart part)
    {
        cost.Pick(part);
        refreshCallback?.Invoke(this);
        if (this != null) Refresh();
    }
}
