/*
 * Signs a player in through a game platform whose answers come from a scripted phone.
 * StartWithAgent halts the start at the agreement, sets up phone and platform there, and lets it
 * go on. The test then compares two ways out: leaving the game login, which keeps the platform
 * account, and signing out of both.
 */
namespace ClientTests;

public class AgentSignInTests
{
    private const string agentButton = "UserAgentSelectButton-Taptap";

    /// <summary>
    /// In the first mode no sign-in button is needed before or after; in Aggregate the player has
    /// to choose the platform himself.
    /// </summary>
    [Theory]
    [InlineData("ExclusiveAnget", "FirstLoadingServerSelectMainPanel/Play")]
    [InlineData("Aggregate", agentButton)]
    public void APlayerComesThroughAGamePlatformAndKeepsHisRoleUntilHeSignsOutThere(string mode, string afterSignOut)
    {
        using var home = new Installation(options => options with { testLogin = "union:kid#mac#key" });
        var phone = StartWithAgent(home, mode);
        if (mode == "Aggregate") FirstScene.Click(agentButton);
        FirstScene.Play();
        var role = DataUser.instance!.id;

        // Playing again without the platform's button must lead to the same role.
        GameClient.LoginOut();
        Finger.WaitUntil(() => !QXFirstLoadingState.gameInitAndLoginOK);
        FirstScene.Play();
        Assert.Equal((role, "union"), (DataUser.instance!.id, GameClient.GenReqJson().Text("aid")));

        GameClient.SignOutIncludeUserAgent();
        FirstScene.Await(afterSignOut);
        Assert.Contains("logout()", phone.calls);
    }

    private static ScriptedPhone StartWithAgent(Installation home, string mode)
    {
        FirstScene.Start($"{home.address}/entry", isNew: true, prepare: () => DeploymentKeys.Use(home.options.packagedFolder));
        FirstScene.Await("Agree");
        // Everything up to the click on Agree has to be in place before the start reaches the
        // sign-in.
        var phone = ScriptedPhone.Use();
        phone.Answer("getCurrentAccount", Task.FromResult<TaptapSDK.Account?>(new("union", "open", "Ann", "face", "kid", "mac", "key")));
        KestAppTool.cfg.appConfig["UserAgentMode"] = mode;
        KestAppTool.cfg.userAgentClassNameList.Add(nameof(UserAgentTaptap));
        KestAppTool.cfg.userAgentParamsList.Add(new() { ["clientId"] = "i", ["clientToken"] = "t", ["serverUrl"] = "u" });
        Finger.Click("Agree");
        return phone;
    }
}
