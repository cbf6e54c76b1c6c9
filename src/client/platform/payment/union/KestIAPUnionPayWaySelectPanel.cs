/*
 * Keeps one panel in a static field and reuses it: Show copies the template only when there is
 * none, then moves the panel to the front, takes the new callback and fades it in. OnCreate binds
 * the buttons, which must happen before Configure reads them. Each click goes to Choose, which
 * fades the panel out and reports the pay way, or null from the close button.
 */
namespace Game;

/// <summary>Asks the player in which way he wants to pay.</summary>
public sealed class KestIAPUnionPayWaySelectPanel : PaymentPanel
{
    private static KestIAPUnionPayWaySelectPanel? instance;

    private Button? buttonAlipay;
    private Button? buttonWeixin;
    private Text? textTips;
    private Action<string?>? onSelected;

    protected override float fadeSeconds => 0.1f;

    public static KestIAPUnionPayWaySelectPanel Show(KestChlCfg cfg, Action<string?>? onSelected, SceneObject? parent, string prefabPath)
    {
        // A later call's cfg and prefabPath have no effect while the panel lives.
        if (instance == null)
        {
            instance = BuiltInTemplate.Copy(prefabPath, "PayWaySelectPanel", parent).GetOrAdd<KestIAPUnionPayWaySelectPanel>();
            instance.Configure(cfg);
        }
        if (parent != null) instance.sceneObject.SetParent(parent, keepWorld: false);
        instance.sceneObject.SetLastSibling();
        instance.onSelected = onSelected;
        instance.FadeIn();
        return instance;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Bind("MainPanel/CloseButton", () => Choose(null));
        buttonAlipay = Bind("MainPanel/PayWayPanel/AlipayButton", () => Choose(UnionOrder.byCode));
        buttonWeixin = Bind("MainPanel/PayWayPanel/WeixinButton", () => Choose(UnionOrder.byApp));
        textTips = sceneObject.Find("MainPanel/TipsText")?.Get<Text>();
    }

    private void Configure(KestChlCfg cfg)
    {
        buttonAlipay.Living()?.sceneObject.SetActive(cfg.GetAppConfigBool("IAPUnionPayWay_Alipay", true));
        buttonWeixin.Living()?.sceneObject.SetActive(cfg.GetAppConfigBool("IAPUnionPayWay_Weixin", true));
        if (textTips == null) return;
        textTips.text = cfg.GetAppConfig("IAPUnionPayWay_Tips");
        textTips.sceneObject.SetActive(textTips.text != "");
    }

    private void Choose(string? payWay)
    {
        // Fading out first lets the callback call Show again, whose fade-in then comes last.
        FadeOut();
        onSelected?.Invoke(payWay);
    }
}
