namespace Game;

/// <summary>What a player enters to sign in: his phone number or e-mail address, and his password.</summary>
internal sealed class SignInForm(KestNetButton button, InputField account, InputField password) : AccountForm(button, account, password)
{
    private string name => account.text.Trim();
    private bool isEmail => name.Contains('@');

    /// <summary>False, after a hint, when the account is named in neither way.</summary>
    internal bool Check()
    {
        if (isEmail ? KestStringTool.IsEmail(name) : KestStringTool.IsPhoneNumber(name)) return true;
        Hint.Error(button, "PhoneNumberOrEMailInputInvalid");
        account.Focus();
        return false;
    }

    internal IKestRequest Send(Action onSignedIn) =>
        Await(UserGlobalServer.SignIn(isEmail ? "" : name, isEmail ? name : "", DigestOf(password)))
            .AddRspSucc(_ => onSignedIn())
            .AddRspFail(OnRefused);

    private void OnRefused(IKestRequest request)
    {
        KestLog.Info($"QXMsgBoxUserSignIn.SignIn, rspMsg={RspCodeBasic.GetMsg(request.rspCode)}");
        if (!RspCodeBasic.IsHttpOrNetworkError(request.rspCode)) password.Focus();
    }
}
