/*
 * Drives the account dialogs by simulated clicks, typing and keys, then compares the outcome with
 * the user in memory, the saved user and the test server's records. The tests that need a whole
 * start go through FirstScene, while the check of the registration form opens its dialog directly.
 * Use presses a button of the account box, lets Fill complete the dialog that opens and waits
 * until the box is on top again, so calls to it can follow one another. Fill by itself waits for
 * no answer; its callers do that.
 */
namespace ClientTests;

public class AccountScreenTests
{
    private const string info = "MessageBoxUserInfo";

    /// <summary>
    /// A 1 and ten digits, eleven characters in total, because the upper bound of NextInt64 is
    /// exclusive and the lower one already has ten digits. xUnit builds a new object for each case,
    /// so one case does not meet the account of another.
    /// </summary>
    private readonly string phone = $"1{Random.Shared.NextInt64(1_000_000_000, 9_999_999_999)}";
    private readonly string email = $"{Guid.NewGuid():N}@example.com";

    [Fact]
    public void AGuestRegistersAndFindsHisRoleInAnotherDataFolderUntilHeDeletesIt()
    {
        FirstScene.StartAsGuest();
        FirstScene.PlayTrained();
        // Kept in locals because the deletion is checked by them at the end, when
        // DataUser.instance no longer holds this user.
        var (gid, role) = (DataUser.instance!.gid, DataUser.instance.id);
        Stage.Dialog("MessageBoxOption");
        Finger.Run(0.5f);
        Finger.Click("MessageBoxOption/Account");
        // Registers in capitals, while the sign-in below types the small letters that the GUID
        // format gives, so the address has to match regardless of case.
        Use("Register", ("Phone/Field", phone), ("Email/Field", email.ToUpperInvariant()), ("Password/Field", "secret"),
            ("Confirm/Field", "secret"));
        Use("Password", ("Old/Field", "secret"), ("Password/Field", "better one"), ("Confirm/Field", "better one"));
        // The nickname is N and the last eight digits: 13800138000 would give N00138000.
        Use("NickName", ("Fields/Name", $"N{phone[3..]}"));
        Finger.Click($"{info}/SignOut");
        FirstScene.Await("FirstLoadingUserSignPanel/Guest");

        FirstScene.Start();
        FirstScene.Click("FirstLoadingUserSignPanel/SignIn");
        // The old password has to be refused, which shows that the change above reached the
        // server.
        Fill("MessageBoxUserSignIn", ("Account/Field", email), ("Password/Field", "secret"));
        FirstScene.Await("Hints/TextWindow");
        Assert.Equal("Wrong account or password", Finger.Read("Hints/TextWindow"));
        // Types the password alone, so the account field must have kept its text after the
        // refusal; Return then stands in for the Send button.
        Finger.Type("Password/Field", "better one");
        Finger.Press(Key.Return);
        FirstScene.Await("Server/Nickname");
        Assert.Equal($"N{phone[3..]}", Finger.Read("Server/Nickname"));
        Trained.OfferLessons(false);
        FirstScene.Play();
        Assert.Equal(role, DataUser.instance!.id);

        QXMsgBoxUserInfo.ShowWindow();
        Finger.Click($"{info}/Delete");
        Fill("MessageBoxUserDelete", ("Word", "DELETE"));
        FirstScene.Until(() => QXFirstLoadingUIPanel.isShown);
        Assert.Equal("", DataUser.Load().gid);
        FirstScene.Await("FirstLoadingUserSignPanel/Guest");
        Assert.Null(TestServer.shared.roles.Find(role));
        TestServer.ExpectGone(gid);
        // The same number and address can be registered again if the deletion has released them.
        Assert.True(Session.Await(UserGlobalServer.NewRegister(phone, email, KestSecurity.MD5Password("secret"))).isRspOK);
    }

    [Fact]
    public void TheRegisterDialogNamesTheFirstMistakeAndSendsNothing()
    {
        Stage.Begin();
        QXMsgBoxUserRegister.ShowWindow(newOrGuest: false);
        Finger.Run(0.5f);
        string[] fields = ["Email/Field", "Phone/Field", "Password/Field", "Confirm/Field"];
        // 12345 is wrong in all four fields: no address, no phone number, and one character short
        // of the 123456 that passes as a password.
        foreach (var field in fields) Finger.Type(field, "12345");
        (string error, string field, string mended)[] steps =
        [
            ("EMailInputInvalid", "Email/Field", email), ("PhoneNumberInvalid", "Phone/Field", phone),
            ("PasswordIsShort", "Password/Field", "123456"), ("PasswordConfirmDismatch", "Confirm/Field", "123456"),
            ("NeedAgreePrivacyAndAgreement", "Confirm/Field", "123456"),
        ];
        // One mistake is mended per round, so the expected errors follow the order of the dialog's
        // checks. After the third round the password is 123456 and its confirmation still 12345,
        // hence the mismatch in the fourth. The fifth complaint is about the agreement, which no
        // text can mend.
        foreach (var (error, field, mended) in steps)
        {
            Finger.Click("Send");
            Assert.Equal(KestLocalization.GetUI("UserErrorMsg", error), Finger.Read("Hints/TextWindow"));
            Finger.Type(field, mended);
        }
        Assert.False(DataUser.instance!.isRegister);
    }

    [Fact]
    public void BesideAgentsTheFormAsksForTheAgreementAndThenRegisters()
    {
        StartUpSamples.RegisterBesideAgents();
        foreach (var text in new[] { phone, email, "secret", "secret" })
        {
            // Names no field, so the text goes to the one with the focus. Return has to move the
            // focus on, and after the fourth text to bring up the question answered below.
            InputQueue.Add(new InputEvent(InputKind.Text, text: text));
            Finger.Run(0.05f);
            Finger.Press(Key.Return);
        }
        Finger.Click("MessageBoxYesNo/Yes");
        FirstScene.Await("Play");
        Assert.Equal((phone, email), (DataUser.instance!.phoneNumber, DataUser.instance.email));
    }

    [Fact]
    public void TheBackKeyClosesANoticeButNotADialogThatWaitsForItsButton()
    {
        FirstScene.Start(isNew: true);
        FirstScene.Await("Asking/Agree");
        // The click on Agree that follows succeeds only if Escape has left this dialog open.
        Finger.Press(Key.Escape);
        Finger.Click("Asking/Agree");
        FirstScene.Await("FirstLoadingUserSignPanel/Forgot");
        foreach (var notice in new[] { "FirstLoadingUserSignPanel/Forgot", "FirstLoadingMenuPanel/Terms" })
        {
            Finger.Click(notice);
            Assert.True(KestModalDialogManager.inModel);
            // While input is blocked Escape must not get through to the notice; the same key
            // closes it once the block is lifted.
            FullScreenBlockController.BlockInput(this, true);
            Finger.Press(Key.Escape);
            Assert.True(KestModalDialogManager.inModel);
            FullScreenBlockController.BlockInput(this, false);
            Finger.Press(Key.Escape);
            Assert.False(KestModalDialogManager.inModel);
        }

        QXFirstLoading.ResetFirstLoading("EntryConnect");
        Finger.Press(Key.Escape);
        Assert.True(KestModalDialogManager.inModel);
    }

    [Fact]
    public void AGuestSignsOutOnlyAfterAWarning()
    {
        FirstScene.StartAsGuest();
        Finger.Click("SignOut");
        Finger.Click("MessageBoxFirstLoadingYesNo/No");
        // Read from storage, not from memory, to show that answering No left the saved account in
        // place.
        var gid = DataUser.Load().gid;
        Assert.NotEqual("", gid);
        Finger.Click("SignOut");
        Finger.Click("MessageBoxFirstLoadingYesNo/Yes");
        FirstScene.Await("Guest");
        Assert.Equal("", DataUser.Load().gid);
        TestServer.ExpectGone(gid);
    }

    /// <summary>
    /// Eleven digits keep three in front and four behind, eight keep two and two. Of the name
    /// before the @, captain keeps three and two letters, ada one and one, and al is too short to
    /// be masked. The domain stays readable.
    /// </summary>
    [Theory]
    [InlineData("13800138000", "138****8000", "captain@a.b", "cap**in@a.b")]
    [InlineData("12345678", "12****78", "ada@a.b", "a*a@a.b")]
    [InlineData("", "", "al@a.b", "al@a.b")]
    public void ContactsAreMasked(string number, string shownNumber, string address, string shownAddress) =>
        Assert.Equal((shownNumber, shownAddress), (ContactMask.PhoneNumber(number), ContactMask.Email(address)));

    /// <summary>Goes from the account's box through one of its dialogs, and waits until the box is back.</summary>
    private static void Use(string button, params (string field, string text)[] inputs)
    {
        Finger.Run(0.5f);
        Finger.Click($"{info}/{button}");
        // Takes the dialog's name from the end of the call stack, so a caller gives just the
        // button. The click must therefore have opened the dialog by now.
        Fill(KestModalDialogManager.instance!.callStack.Last!.Value.name, inputs);
        FirstScene.Until(() => KestModalDialogManager.IsTopWindow(info));
        Finger.Run(0.5f);
    }

    private static void Fill(string dialog, params (string field, string text)[] inputs)
    {
        Finger.Run(0.5f);
        foreach (var (field, text) in inputs) Finger.Type($"{dialog}/{field}", text);
        // Some dialogs have a box to tick before sending and others don't, so it is looked for
        // first.
        if (Finger.Sees($"{dialog}/Tick")) Finger.Click($"{dialog}/Tick");
        Finger.Click($"{dialog}/Send");
    }
}
