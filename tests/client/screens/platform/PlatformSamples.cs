/*
 * Shows the windows that a platform or the law asks for: real names, limits for minors, payment,
 * age rating and privacy. Each sample starts with Begin, directly or through BeginAsMinor or
 * BeginSelling, because the stage and the test channel must be there before the tools are used.
 */
namespace ClientTests;

internal static class PlatformSamples
{
    [Sample]
    private static void RealName()
    {
        Begin();
        SimpleAntiAddictionTool.Login();
    }

    [Sample]
    private static void RealNameRefused()
    {
        Begin();
        SimpleAntiAddictionTool.Init();
        SimpleAntiAddictionTool.OpenRealName();
        Finger.Run(0.3f);
        Finger.Type("RealName/Name", "张三");
        // No one is -1 years old, so the number is refused and the message that the sample waits
        // for appears.
        Finger.Type("RealName/Number", IdNumber.OfAge(-1));
        Finger.Click("RealName/Commit");
        Session.Until(() => Finger.Sees("SystemMessage"));
    }

    [Sample]
    private static void TimeLimit()
    {
        BeginAsMinor();
        SimpleAntiAddictionTool.GameTimeCheck(180);
    }

    [Sample]
    private static void TopUpBan()
    {
        BeginAsMinor();
        SimpleAntiAddictionTool.PayLimitCheck(6);
    }

    [Sample]
    private static void PayWays()
    {
        BeginSelling();
        KestAppTool.IAPShowPayWaySelectPanel(null);
    }

    [Sample]
    private static void Paying()
    {
        BeginSelling();
        // The order is made on the server first, because its id has to go into the purchase
        // string, between the pay way and the product.
        var order = Session.Await(GameClient.RTRequestManager.StartKey("alipay.order", GameClient.GenReqJson())).dataRsp!;
        KestAppTool.IAPPurchase($"alipay|{order["orderId"]!.text}|product|code");
    }

    [Sample]
    private static void AgeRating()
    {
        Begin();
        Stage.Show("Platform/HealthGameAdvice");
        Stage.Show("Platform/AgeAppropriateTipsButton").localPosition = new Vector3(-440, -700, 0);
        Finger.Run(7);
        Finger.Click("AgeAppropriateTipsButton");
    }

    [Sample]
    private static void Privacy()
    {
        Begin();
        Stage.Dialog("MessageBoxPrivacyPolicy");
    }

    private static void Begin()
    {
        Stage.Begin();
        Channel.UseTestChannel();
    }

    private static void BeginAsMinor()
    {
        Begin();
        // The age limit is set on the user before Init, so that the tool starts up with a minor.
        DataUser.instance!.rnAgeLimit = SimpleAntiAddictionTool.AgeLimit_Junior;
        SimpleAntiAddictionTool.Init();
    }

    private static void BeginSelling()
    {
        Begin();
        // The scripted phone takes its place before the shop is initialised and can call on it.
        ScriptedPhone.Use();
        KestAppTool.IAPInit([], [], null, null);
    }
}
