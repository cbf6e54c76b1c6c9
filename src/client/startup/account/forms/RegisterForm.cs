namespace Game;

/// <summary>What a player enters to register; the confirmation of the password may be left out.</summary>
internal sealed class RegisterForm(KestNetButton button, InputField phone, InputField email, InputField password, InputField? confirmation)
    : AccountForm(button, confirmation == null ? [phone, email, password] : [phone, email, password, confirmation])
{
    internal override void Connect(Action send, bool movesOnWhenLeft)
    {
        base.Connect(send, movesOnWhenLeft);
        var emailEntered = movesOnWhenLeft ? email.ended : email.submitted;
        emailEntered.Add(text => email.text = text.ToLowerInvariant());
    }

    /// <summary>False, after a hint at the first field that is wrong.</summary>
    internal bool Check()
    {
        if (!KestStringTool.IsEmail(email.text.Trim())) return Refuse(email, "EMailInputInvalid");
        if (!KestStringTool.IsPhoneNumber(phone.text.Trim())) return Refuse(phone, "PhoneNumberInvalid");
        return CheckPassword(password, confirmation);
    }

    /// <param name="register">Takes phone number, e-mail address and the password's digest.</param>
    internal void Send(Func<string, string, string, IKestRequest> register, Action onRegistered) =>
        Await(register(phone.text.Trim(), email.text.Trim(), DigestOf(password))).AddRspSucc(_ =>
        {
            onRegistered();
            if (SimpleAntiAddictionTool.isOpen) SimpleAntiAddictionTool.OpenRealName();
        });
}
