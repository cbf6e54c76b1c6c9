/*
 * Checks that a login through the Taptap bridge is reported once, and while frames run instead of
 * inside the call. ScriptedPhone holds the answers to the two phone methods, Begin installs the
 * bridge and turns its callbacks into lines in heard, and the tests compare those lines. The phone
 * is scripted before Begin, and the constructor restarts the engine, which xUnit repeats for each
 * case.
 */
using static ClientTests.Channel;

namespace ClientTests;

public sealed class LoginBridgeTests
{
    private static readonly TaptapSDK.Account ann = new("union", "open", "Ann", "face", "kid", "mac", "key");

    private readonly List<string> heard = [];

    public LoginBridgeTests() => Engine.Restart();

    [Theory]
    [InlineData("known", "", "union kid#mac#key")]
    [InlineData("nobody", "known", "union kid#mac#key")]
    [InlineData("nobody", "cancelled", "cancelled")]
    [InlineData("nobody", "broken", "failed: offline")]
    [InlineData("broken", "", "failed: offline")]
    public void EachLoginIsReportedOnceInAFrame(string current, string asked, string report)
    {
        var phone = ScriptedPhone.Use();
        phone.Answer("getCurrentAccount", Answer(current));
        phone.Answer("login", Answer(asked));
        var agent = Begin();
        for (var logins = 1; logins <= 2; logins++)
        {
            agent.Login("");
            // In round one nothing may be heard yet, in round two just the first report; a
            // callback made inside Login would fail here.
            Assert.Equal(logins - 1, heard.Count);
            Finger.Run(0.5f);
        }
        Assert.Equal([report, report], heard);
        // An empty asked marks the cases that must end without the phone's login method, as a
        // known account or a broken look-up settles them.
        Assert.Equal(asked != "", phone.calls.Contains("login(public_profile)"));
        Assert.Equal(report.StartsWith("union") ? "Ann" : "", KestAppTool.userAgentNickname);
    }

    [Fact]
    public void OnTheDesktopItFailsAtOnce()
    {
        BuiltInResources.Open(Content.Game());
        GameSetup.StartLog(nameof(Language.English));
        Begin().Login("");
        Assert.Equal(["failed: This way of signing in needs a phone."], heard);
    }

    /// <summary>
    /// These tasks have already ended, so the delay until a report is the bridge's own; "nobody"
    /// and "" both give a null account.
    /// </summary>
    private static Task<TaptapSDK.Account?> Answer(string kind) => kind switch
    {
        "cancelled" => Task.FromCanceled<TaptapSDK.Account?>(new CancellationToken(true)),
        "broken" => Task.FromException<TaptapSDK.Account?>(new IOException("offline")),
        _ => Task.FromResult(kind == "known" ? ann : null),
    };

    private IKestUserAgent Begin()
    {
        Use(Bridge("UserAgent", "UserAgentTaptap", Param("clientId", "i") + Param("clientToken", "t") + Param("serverUrl", "u")));
        KestAppTool.UserAgentInit((id, token) => heard.Add($"{id} {token}"), error => heard.Add($"failed: {error}"), null,
            () => heard.Add("cancelled"), null);
        KestAppTool.UserAgentUseDefault();
        return KestAppTool.userAgent!;
    }
}
