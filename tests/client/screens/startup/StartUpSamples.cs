/*
 * Walks through the start of the game, from the agreement to the choice of a server and a role,
 * with the failures on the way. FirstScene starts the scene, optionally as a new player or with
 * files prepared beforehand, and waits until a named object is there. Ways and ServerChoice are
 * samples themselves and also the first steps of others, so a change to either moves the pictures
 * built on it.
 */
namespace ClientTests;

internal static class StartUpSamples
{
    [Sample]
    private static void Agreement()
    {
        FirstScene.Start(isNew: true);
        FirstScene.Await("Asking/Agree");
    }

    [Sample]
    private static void Ways()
    {
        FirstScene.Start();
        FirstScene.Await("Guest");
        Finger.Run(1);
    }

    [Sample]
    private static void ServerChoice()
    {
        FirstScene.StartAsGuest();
        Finger.Run(1);
    }

    [Sample]
    private static void ServerList()
    {
        ServerChoice();
        FirstScene.Click("Servers");
        // The list is shown before its user data arrives, so the sample waits for the first
        // server's.
        FirstScene.Until(() => MainServerList.serverList[0].isUserDataLoaded);
    }

    [Sample]
    private static void GuestSignsOut()
    {
        ServerChoice();
        Finger.Click("SignOut");
    }

    [Sample]
    private static void GuestIsRefused()
    {
        // The saved user carries an id that the server does not know, so the sign-in is turned
        // down and the question appears.
        FirstScene.Start(prepare: () => new DataUser { gid = "gone" }.Save());
        FirstScene.Await("MessageBoxFirstLoadingYesNo");
    }

    [Sample]
    private static void Register()
    {
        Ways();
        Finger.Click("FirstLoadingUserSignPanel/Register");
        Finger.Run(0.5f);
        Finger.Type("Phone/Field", "13800138000");
        Finger.Type("Password/Field", "secret");
    }

    [Sample]
    private static void ForgottenPassword()
    {
        Ways();
        Finger.Click("Forgot");
    }

    [Sample]
    internal static void RegisterBesideAgents()
    {
        // A new player is asked to agree first, and this pause is used to change the
        // configuration: it has been loaded by then, and the steps after the click go by the new
        // values.
        FirstScene.Start(isNew: true);
        FirstScene.Await("Agree");
        KestAppTool.cfg.appConfig["UserAgentMode"] = "Aggregate";
        KestAppTool.cfg.appConfig["PrivacyPolicy"] = "true";
        // The two lists belong together by index, so the class name needs an entry of parameters,
        // even an empty one.
        KestAppTool.cfg.userAgentClassNameList.Add(nameof(KestUserAgentBase));
        KestAppTool.cfg.userAgentParamsList.Add([]);
        Finger.Click("Agree");
        FirstScene.Await("ToSignIn");
    }

    [Sample]
    private static void SignInBesideAgents()
    {
        RegisterBesideAgents();
        Finger.Click("ToSignIn");
    }

    [Sample]
    private static void Failure()
    {
        Ways();
        // The failure is reported by hand, so nothing has to be broken; the text is an example of
        // a message with a path in it.
        QXFirstLoading.ResetFirstLoading("Storage", "/home/ada/.local/share/fleet/keys.ini: fileKey must have 48 hexadecimal digits");
    }

    [Sample]
    private static void FailureOfOwnFiles()
    {
        Ways();
        QXFirstLoading.ResetFirstLoading("Init", "Data/Config/Misc.xml: there is no FuelCapacityBase");
    }

    [Sample]
    private static void Download()
    {
        // The box is filled directly with a size, so that no download is needed.
        Ways();
        ((KestMessageBox)Stage.Dialog("MessageBoxFirstLoadingDownloadDataConfirm"))
            .ShowMsgWithText(KestLocalization.FormatUIType("InitUI", "DownloadConfirmText", "12.4MB"));
    }

    [Sample]
    private static void NewVersion()
    {
        Ways();
        Stage.Dialog("MessageBoxFirstLoadingDownloadNewVerison");
    }

    [Sample]
    internal static void Robots()
    {
        ServerChoice();
        // The users are replaced before the window opens and reads them. The second has a robot's
        // name in place of a nickname.
        MainServerList.serverList[0].users =
            [new() { id = "1", nickName = "Ada", level = 12, avatar = "Scout" }, new() { id = "2", robotName = "Rook 7", level = 40 }];
        QXFirstLoadingUserSelectRobotMsgBox.ShowWindow(MainServerList.entryList[0]);
    }

    [Sample]
    private static void Roles()
    {
        ServerChoice();
        // Both users have nicknames here; the second has no avatar, which shows the picture used
        // in its absence.
        MainServerList.serverList[0].users =
            [new() { id = "1", nickName = "Ada", level = 12, avatar = "Scout" }, new() { id = "2", nickName = "Grace", level = 40 }];
        QXFirstLoadingUserSelectMsgBox.ShowWindow(MainServerList.entryList[0]);
    }

    [Sample]
    private static void AnyRole()
    {
        // The server's users are left as they were loaded, unlike in Robots and Roles.
        ServerChoice();
        QXFirstLoadingUserSelectSuperMsgBox.ShowWindow(MainServerList.entryList[0]);
    }

    [Sample]
    private static void DebugPanel()
    {
        // The entry is handed over as preparation, so that it is in storage when the scene starts;
        // the opener is clicked once the first page is there.
        FirstScene.Start(prepare: () => Storage.Write("com.tarnwick.debug", ""));
        FirstScene.Await("Guest");
        Finger.Click("ClientDebug/Opener");
    }
}
