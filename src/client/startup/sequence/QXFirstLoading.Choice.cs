/*
 * Turns the panels' answers into the two values the login needs, serverEntry and user.id.
 * ChooseServer has to come first, because ChooseRole and PickRole read the entry it stores; if the
 * player signs out instead, it clears the account, sets startsOver and leaves serverEntry as it
 * was.
 */
using static Game.QXFirstLoadingState;

namespace Game;

/// <content>Lets the player who has signed in choose his server and his role on it.</content>
public sealed partial class QXFirstLoading
{
    private const string newRole = "__new__";

    private ServerEntryInfo serverEntry = null!;

    private IEnumerable<Wait> ChooseServer()
    {
        foreach (var wait in Ask(() => serverSelectPanel.Show(entryInfo, user.lastLoginEntryId), State_ServerSelect)) yield return wait;
        if (!serverSelectPanel.result.isSignOut)
        {
            serverEntry = MainServerList.FindServerEntry(serverSelectPanel.result.serverEntryId)!;
            yield break;
        }
        var isLoggedOut = false;
        UserAgentTool.Logout(() => isLoggedOut = true);
        // The callback may come frames later, so the account isn't cleared until the agent has
        // reported the logout.
        yield return Wait.Until(() => isLoggedOut);
        user.SignOutClear();
        SimpleAntiAddictionTool.Logout();
        startsOver = true;
    }

    private IEnumerable<Wait> ChooseRole()
    {
        watchStep.Restart();
        var server = serverEntry.server;
        // The sign-in has asked only the servers whose main entry is known to be open.
        if (server is { mainEntry: not { isValid: true } }) server.LoadUserData();
        // A missing server passes at once, and a final failure ends the wait too; the check below
        // then turns both into the reset dialog.
        yield return Wait.Until(() => server is null || server.isUserDataLoaded || server.isUserDataLoadFinalFail);
        if (server is not { isUserDataLoaded: true })
        {
            StopAndOfferReset("UserListGet", "UserListGet");
            yield break;
        }
        DataUser.Apply(serverEntry);
        var role = PickRole(server);
        yield return Wait.For(role);
        user.id = role.userId;
        ClientDebugManager.EnableDebugModeLockPanel(false);
    }

    private UserSelectResult PickRole(ServerInfo server)
    {
        if (user.super) return QXFirstLoadingUserSelectSuperMsgBox.ShowWindow(serverEntry);
        if (user.robot) return QXFirstLoadingUserSelectRobotMsgBox.ShowWindow(serverEntry);
        if (server.users.Count > 1) return QXFirstLoadingUserSelectMsgBox.ShowWindow(serverEntry);
        // Without a box the result is created already done, so the caller's wait has nothing to
        // hold it.
        return new UserSelectResult { userId = server.users is [var only] ? only.id : newRole, isDone = true };
    }
}
