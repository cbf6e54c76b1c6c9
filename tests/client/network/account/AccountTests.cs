/*
 * Checks accounts from the game's side against a server that Installation runs in this process.
 * StartGame restarts the engine and loads the account saved for a named device, so the same name
 * again plays a later visit and "laptop" plays another machine. Requests go through
 * UserGlobalServer and work on the current DataUser, and Outcome.Of waits for a request and gives
 * its code. Many tests then read DataUser.Load, because it shows what reached the disk and not
 * just what is in memory.
 */
using System.Net;
using Server;

namespace ClientTests;

public sealed class AccountTests : IDisposable
{
    private const string phone = "13800000000";
    private const string email = "ann@example.org";

    private static readonly string password = KestSecurity.MD5Password("hull-and-keel");
    private static readonly string another = KestSecurity.MD5Password("port-and-stern");

    /// <summary>
    /// testLogin joins an agent id and its token with a colon. ALoginAgentLeadsToASignIn sends the
    /// token and expects the id back.
    /// </summary>
    private readonly Installation home = new(options => options with { testLogin = "pxjwolkm391712:507319" });

    public void Dispose() => home.Dispose();

    [Fact]
    public void AGuestComesBackOnHisDeviceOnly()
    {
        var guest = home.StartGame();
        Assert.Equal(RspCode.Succ, Outcome.Of(UserGlobalServer.NewGuest()));
        Assert.True(guest is { isGuest: true, signInSucc: true, loginToken: not "" });

        // The same device name opens the same data folder, so the gid comes from the saved file.
        // Signing in again issues a new token.
        var again = home.StartGame();
        Assert.Equal((RspCode.Succ, guest.gid), (Outcome.Of(UserGlobalServer.SaveSignIn()), again.gid));
        Assert.NotEqual(guest.loginToken, again.loginToken);

        // Knowing the gid is not enough: the server compares the device as well. The role id is
        // set by hand to show that the refused sign-in clears it.
        var thief = home.StartGame("laptop");
        (thief.gid, thief.id) = (guest.gid, "role");
        Assert.Equal(RspCode.UserError_DeviceIdUnmatch, Outcome.Of(UserGlobalServer.Register(phone, email, password)));
        Assert.Equal(RspCode.UserError_DeviceIdUnmatch, Outcome.Of(UserGlobalServer.RemoveGuest()));
        Assert.Equal((RspCode.UserError_DeviceIdUnmatch, ""), (Outcome.Of(UserGlobalServer.SaveSignIn()), thief.id));
    }

    [Fact]
    public void AnAccountWhoseFilesCannotBeOpenedJustNowIsNotTakenForDamaged()
    {
        var guest = home.StartGame();
        Outcome.Of(UserGlobalServer.NewGuest());
        var file = $"{Storage.dataFolder}/User.xd";
        // Both the account file and its spare are held without sharing, so neither can be read.
        // Load must throw an error that names the file; an empty account returned here could later
        // be saved over the real one.
        using (File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None))
        using (File.Open($"{file}.spare", FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Contains(file, Assert.ThrowsAny<IOException>(DataUser.Load).Message);
        Assert.Equal(guest.gid, DataUser.Load().gid);
        TestLog.Expect(file);
    }

    [Fact]
    public void AnAnswerThatNamesAnotherAccountDoesNotReplaceTheSavedOne()
    {
        var guest = home.StartGame();
        var first = UserGlobalServer.NewGuest();
        Outcome.Of(first);
        var gid = guest.gid;
        // The server's own good answer is replayed with just the id changed, so nothing but that
        // mismatch can cause the parse error.
        first.dataRsp!.Set("id", "another");
        using var web = new ScriptedWeb(first.dataRsp.ToString());
        UserGlobalServer.Create(web.url);
        Assert.Equal((RspCode.RspDataParseError, gid), (Outcome.Of(UserGlobalServer.SaveSignIn()), DataUser.Load().gid));
    }

    /// <summary>
    /// Registering keeps the guest's gid, which the laptop later receives. An empty phone number or
    /// email means that the other one identifies the account.
    /// </summary>
    [Fact]
    public void AGuestWhoRegistersSignsInAnywhere()
    {
        var guest = home.StartGame();
        Outcome.Of(UserGlobalServer.NewGuest());
        Assert.Equal(RspCode.Succ, Outcome.Of(UserGlobalServer.Register(phone, email, password)));
        Assert.True(DataUser.Load() is { isRegister: true, email: email });

        var abroad = home.StartGame("laptop");
        Assert.Equal(RspCode.UserError_NoUser, Outcome.Of(UserGlobalServer.SignIn("", "bob@example.org", password)));
        Assert.Equal(RspCode.UserError_WrongAccountPassword, Outcome.Of(UserGlobalServer.SignIn(phone, "", another)));
        // Emails are compared without regard to case, so the upper-case form counts as already
        // used.
        Assert.Equal(RspCode.UserError_EmailUsed, Outcome.Of(UserGlobalServer.NewRegister("", email.ToUpperInvariant(), another)));
        Assert.Equal(RspCode.UserError_PhoneNumberUsed, Outcome.Of(UserGlobalServer.NewRegister(phone, "bob@example.org", another)));
        Assert.Equal(RspCode.Succ, Outcome.Of(UserGlobalServer.SignIn("", email, password)));
        // Signing in by email also fills in the phone number that this device was never given.
        Assert.Equal((guest.gid, phone, password), (abroad.gid, abroad.phoneNumber, abroad.password));
        Assert.Equal(RspCode.UserError_StateError, Outcome.Of(UserGlobalServer.RemoveGuest()));
    }

    [Fact]
    public void ANewPasswordShutsOtherDevicesOut()
    {
        home.StartGame();
        Outcome.Of(UserGlobalServer.NewRegister(phone, email, password));
        home.StartGame("laptop");
        Outcome.Of(UserGlobalServer.SignIn(phone, "", password));
        // The new password comes first and the old one second. This call therefore offers a wrong
        // old password and must change nothing, or the next call would fail.
        Assert.Equal(RspCode.UserError_WrongAccountPassword, Outcome.Of(UserGlobalServer.PasswordModify(another, another)));
        Assert.Equal(RspCode.Succ, Outcome.Of(UserGlobalServer.PasswordModify(another, password)));
        Assert.Equal((RspCode.Succ, another), (QueryRoles(), DataUser.Load().password));

        // The desk still has the token and password from before the change. Its token is refused,
        // and the failed sign-in wipes the stale password from the account in memory.
        var old = home.StartGame();
        Assert.Equal(RspCode.TokenError, QueryRoles());
        Assert.Equal((RspCode.UserError_WrongAccountPassword, ""), (Outcome.Of(UserGlobalServer.SaveSignIn()), old.password));
    }

    [Fact]
    public void ManyWrongPasswordsCloseAnAccountOnStrangeDevicesOnly()
    {
        home.StartGame();
        Outcome.Of(UserGlobalServer.NewRegister(phone, email, password));
        home.StartGame("laptop");
        // Ten wrong passwords are answered as wrong and the eleventh as too many. From then on
        // even the right password is refused on this device.
        var codes = Enumerable.Range(0, 11).Select(_ => Outcome.Of(UserGlobalServer.SignIn(phone, "", another))).ToList();
        Assert.Equal([.. Enumerable.Repeat(RspCode.UserError_WrongAccountPassword, 10), RspCode.TooManyAttempts], codes);
        Assert.Equal(RspCode.TooManyAttempts, Outcome.Of(UserGlobalServer.SignIn(phone, "", password)));

        // The desk registered the account, so it can still sign in while the laptop is shut out.
        home.StartGame();
        Assert.Equal(RspCode.Succ, Outcome.Of(UserGlobalServer.SaveSignIn()));
    }

    [Fact]
    public async Task OfManyPasswordsAtOnceMostAreTurnedAway()
    {
        using var passwords = new Passwords();
        // WhenAll starts all 30 calls before any result is awaited, so they compete for the
        // hasher. It lets 18 through, and the other 12 are answered with ServiceNotWork.
        var codes = await Task.WhenAll(Enumerable.Range(0, 30).Select(_ => Answers.Of("", async () =>
        {
            await passwords.Hash(password);
            return [];
        })));
        Assert.Equal(12, codes.Count(answer => answer.Int("rspCode") == RspCode.ServiceNotWork));
    }

    [Fact]
    public async Task AWebPageIsTurnedAway()
    {
        // Browsers add an Origin header to such posts, and here it is set by hand. UseProxy is off
        // so that a proxy set on the machine cannot answer in the server's place.
        using var page = new HttpClient(new SocketsHttpHandler { UseProxy = false }) { DefaultRequestHeaders = { { "Origin", "http://page.example" } } };
        foreach (var path in new[] { "entry/info", "user/newGuest", "main/" })
            Assert.Equal(HttpStatusCode.Forbidden, (await page.PostAsync($"{home.address}/{path}", new StringContent("{}"))).StatusCode);
    }

    [Fact]
    public void AGuestHasNoPasswordToChange()
    {
        home.StartGame();
        var code = 0;
        // Nothing is awaited: the request fails in the game itself, and AddRspFail calls its
        // handler at once on a request that has already failed.
        UserGlobalServer.PasswordModify(password, "").AddRspFail(request => code = request.rspCode);
        Assert.Equal(RspCode.ClientReqDataCheckError, code);
        TestLog.Expect("PasswordModify when user is not registered");
    }

    [Fact]
    public void AGuestWhoSignsOutIsGone()
    {
        var guest = home.StartGame();
        Outcome.Of(UserGlobalServer.NewGuest());
        // SignOutClear empties the account in memory and on disk, so a copy is loaded first. Put
        // back as the current account, it lets the test ask the server with the old token.
        var before = DataUser.Load();
        guest.SignOutClear();
        Assert.Equal(("", ""), (guest.gid, DataUser.Load().gid));
        DataUser.instance = before;
        // The sign-out does not wait for the server, so the query is repeated until the token is
        // refused.
        Session.Until(() => QueryRoles() == RspCode.TokenError);
        Assert.Equal(RspCode.UserError_NoUser, Outcome.Of(UserGlobalServer.SaveSignIn()));
    }

    [Fact]
    public void TokensOutlastTheServerAndNoSecretIsKeptOrLogged()
    {
        var user = home.StartGame();
        var log = "";
        // The most talkative level is set before the first request, so that whatever the game
        // could log ends up in the searched text.
        KestLog.level = KestLogLevel.Debug2;
        EngineLog.received += (line, _, _) => log += line;
        var request = UserGlobalServer.NewRegister(phone, email, password);
        Outcome.Of(request);
        Outcome.Of(UserGlobalServer.RealNameAuthenticate("张三", "11010519491231002X", null, null, null));
        // The server comes back on the same address and data folder, so the token issued before
        // must be honoured from what it stored.
        home.RestartServer();
        Assert.Equal(RspCode.Succ, QueryRoles());

        var seen = log + request + home.Stored() + File.ReadAllText($"{Storage.dataFolder}/User.xd");
        string[] secrets = [password, user.loginToken, request.dataRsp!["loginToken"]!.text!, Device.id, "19491231", "张三"];
        // Finding an answer in the log proves that the log was captured; without this the search
        // for secrets could pass on empty text. The date searched for is the birthday inside the
        // id number.
        Assert.Contains("Rsp[", log);
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, seen));
    }

    [Fact]
    public void AGameOfAnotherDeploymentKeepsItsAccount()
    {
        home.StartGame();
        Outcome.Of(UserGlobalServer.NewGuest());
        // Without the deployment's keys the sign-in fails as a client error. That says nothing
        // about the account, so the saved gid must stay.
        DeploymentKeys.Use(null);
        SecurityCfg.Init();
        Assert.Equal(RspCode.ClientError, Outcome.Of(UserGlobalServer.SaveSignIn()));
        Assert.NotEqual("", DataUser.Load().gid);
    }

    [Theory]
    [InlineData(false, "X", RspCode.ClientError)]
    [InlineData(true, "B", RspCode.Succ)]
    public void OnlyADevelopmentRunDoesWithoutTheProductKey(bool isDevelopment, string source, int code)
    {
        home.StartGame();
        var shared = File.ReadAllLines($"{home.options.packagedFolder}/{DeploymentKeys.fileName}");
        // The game gets a copy of the key file without its product line. StartGame has already
        // loaded the full keys, so Use and Init must run again, with devMode set before Init.
        Storage.Write(DeploymentKeys.fileName, string.Join('\n', shared.Where(line => !line.StartsWith("product"))));
        DeploymentKeys.Use(Storage.dataFolder);
        KestURConfig.devMode = isDevelopment;
        SecurityCfg.Init();
        Assert.Equal((source, code), (SecurityCfg.pkeySource, Outcome.Of(UserGlobalServer.NewGuest())));
        if (!isDevelopment) TestLog.Expect("load key file fail", "no key found");
    }

    /// <summary>
    /// The real-name check is made on the desk only; the laptop learns its result and the age limit
    /// from the sign-in.
    /// </summary>
    [Fact]
    public void AMinorStaysOneOnAnotherDevice()
    {
        home.StartGame();
        Outcome.Of(UserGlobalServer.NewRegister(phone, email, password));
        Outcome.Of(UserGlobalServer.RealNameAuthenticate("张三", IdNumber.OfAge(12), null, null, null));
        var abroad = home.StartGame("laptop");
        Outcome.Of(UserGlobalServer.SignIn(phone, "", password));
        Assert.Equal((true, SimpleAntiAddictionTool.AgeLimit_Junior), (abroad.rnPass, abroad.rnAgeLimit));
    }

    /// <summary>
    /// The band changes on the birthday itself: whoever turns 18 on the test day is an adult, and
    /// whoever is born one day later is still 17 and Senior. The next rows are 15 and 7 years old,
    /// and a birthday after the test day gives null.
    /// </summary>
    [Theory]
    [InlineData("20080615", SimpleAntiAddictionTool.AgeLimit_Adult)]
    [InlineData("20080616", SimpleAntiAddictionTool.AgeLimit_Senior)]
    [InlineData("20100616", SimpleAntiAddictionTool.AgeLimit_Junior)]
    [InlineData("20180616", SimpleAntiAddictionTool.AgeLimit_Child)]
    [InlineData("20260616", null)]
    public void AgeBandsChangeOnTheBirthday(string birthday, int? band) =>
        Assert.Equal(band, AgeBand.Of(IdNumber.BornOn(birthday), new DateOnly(2026, 6, 15)));

    /// <summary>
    /// A refused login still leaves loginMode at UserAgent; what differs is the state, the code and
    /// the empty agent id.
    /// </summary>
    [Theory]
    [InlineData("507319", UserAgentTool.LoginState_LoginOK, RspCode.Succ, "pxjwolkm391712")]
    [InlineData("guessed", UserAgentTool.LoginState_LoginCheckFail, RspCode.UserError_UserAgentLoginCheckFail, "")]
    public void ALoginAgentLeadsToASignIn(string token, int state, int code, string agentId)
    {
        var user = home.StartGame();
        Channel.Use($"<UserAgent><BridgeClassName>KestUserAgentBase</BridgeClassName><Param name='testToken'>{token}</Param></UserAgent>");
        UserAgentTool.Init();
        KestAppTool.UserAgentUseDefault();
        UserAgentTool.Login("");
        Session.Until(() => UserAgentTool.isUserAgentLoginCallComplete);
        Assert.Equal((state, code), (UserAgentTool.userAgentLoginState, UserAgentTool.userAgentSignRspCode));
        Assert.Equal((UserLoginMode.UserAgent, agentId), (user.loginMode, user.userAgentId));

        var isOut = false;
        UserAgentTool.Logout(() => isOut = true);
        Assert.Equal((true, UserAgentTool.LoginState_NoLogin), (isOut, UserAgentTool.userAgentLoginState));
        Assert.Contains(TestLog.TakeErrors(), error => error.Contains("userProfile"));
    }

    [Fact]
    public void ASocialPlatformIsNotTakenAtItsWord()
    {
        var user = home.StartGame();
        var codes = new List<int>();
        // With no phone scripted yet, this call fails on the device. The second gets a player from
        // the phone, but the server does not accept that claim, so the account stays a normal one.
        UserSocialPlatform.SignIn(null, codes.Add);
        ScriptedPhone.Use()
            .Answer("authenticate", arguments => ((Action<UserSocialPlatform.Player?>)arguments[0]!)(new("p1", "Ann", false)));
        UserSocialPlatform.SignIn(null, codes.Add);
        Session.Until(() => codes.Count == 2);
        Assert.Equal([RspCode.SocialPlatformAuthFail, RspCode.UserError_SocialPlatformError], codes);
        Assert.Equal((UserLoginMode.Normal, ""), (user.loginMode, user.socialPlatformId));
    }

    [Fact]
    public void ForgettingAnAccountDeletesItsOwnSavesOnly()
    {
        var user = home.StartGame();
        (user.id, DataUser.serverId) = ("ann", 1);
        user.Save();
        KestSavingFile.SetSaveSlot("1-bob");
        KestSavingFile.SetSaveSlot("1-ann");
        // Slot folders are named serverId-id, so this id would lead to "1-ann/..", which is the
        // data folder itself. Deleting by it must leave the slot of bob alone.
        new DataUser { id = "ann/.." }.DeleteLocalData();
        user.DeleteLocalData();
        Assert.Equal(["1-bob"], Directory.GetDirectories(Storage.dataFolder).Select(Path.GetFileName));
        Assert.Equal(("", ""), (DataUser.Load().id, KestSavingFile.saveSlotName));
    }

    /// <summary>
    /// Asks for the roles with the current account's token, which makes its code a test of whether
    /// the server still accepts that token.
    /// </summary>
    private int QueryRoles()
    {
        LiteServer.Create();
        return Outcome.Of(LiteServer.Query_User_BaseInfo($"{home.address}/lite/", 20)!);
    }
}
