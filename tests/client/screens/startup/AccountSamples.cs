/*
 * Shows the account window for a guest and a registered player, the boxes that its buttons open,
 * and the separate sign-in window. All but SignIn go through Open.
 */
namespace ClientTests;

internal static class AccountSamples
{
    [Sample]
    private static void Guest() => Open(isRegistered: false);

    [Sample]
    private static void Registered() => Open(isRegistered: true);

    [Sample]
    private static void Password() => Open(isRegistered: true, "Password");

    [Sample]
    private static void NickName() => Open(isRegistered: false, "NickName");

    [Sample]
    private static void SignIn()
    {
        Stage.Begin();
        QXMsgBoxUserSignIn.ShowWindow();
    }

    [Sample]
    private static void Delete()
    {
        Open(isRegistered: false, "Delete");
        Finger.Type("Word", "delete");
        Finger.Click("Send");
    }

    private static void Open(bool isRegistered, string? button = null)
    {
        Stage.Begin();
        UserSocialPlatform.socialPlatformEnable = false;
        var user = DataUser.instance!;
        // The user is filled in before the window is shown, so that it opens with these values.
        user.isRegister = isRegistered;
        (user.phoneNumber, user.email) = ("13800138000", "commander@example.com");
        QXMsgBoxUserInfo.ShowWindow();
        Finger.Run(0.5f);
        // Without a button the account window itself stays on show; otherwise the click comes
        // after half a second, when the window has had time to open.
        if (button is not null) Finger.Click($"MessageBoxUserInfo/{button}");
        Finger.Run(0.5f);
    }
}
