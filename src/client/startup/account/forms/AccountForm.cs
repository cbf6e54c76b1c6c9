namespace Game;

/// <summary>Input fields with the button that sends them. Return leads from one to the next, and from the last to the button.</summary>
internal class AccountForm(KestNetButton button, params InputField[] fields)
{
    private const int passwordMinLength = 6;

    protected KestNetButton button { get; } = button;

    /// <summary>A password leaves the game only in this form.</summary>
    internal static string DigestOf(InputField password) => KestSecurity.MD5(password.text, upperOrLower: true);

    /// <summary>False, after a hint, when a new password is too short or was repeated wrongly.</summary>
    internal static bool CheckPassword(InputField password, InputField? confirmation)
    {
        if (password.text.Length < passwordMinLength) return Refuse(password, "PasswordIsShort");
        if (confirmation != null && confirmation.text != password.text) return Refuse(password, "PasswordConfirmDismatch");
        return true;
    }

    /// <param name="movesOnWhenLeft">A field that is filled hands the focus on however it is left.</param>
    internal virtual void Connect(Action send, bool movesOnWhenLeft)
    {
        button.AddListener(_ => send());
        fields[^1].submitted.Add(_ => Submit());
        foreach (var (input, next) in fields.Zip(fields.Skip(1)))
        {
            input.submitted.Add(_ => next.Focus());
            if (movesOnWhenLeft) input.ended.Add(text => MoveOn(text, next));
        }
    }

    internal void Clear(bool focus = true)
    {
        foreach (var input in fields) input.text = "";
        if (focus) fields[0].Focus();
        OfferButton();
    }

    /// <summary>The button takes clicks only while every field is filled.</summary>
    internal void OfferButton(bool allowed = true) => button.interactable = allowed && Array.TrueForAll(fields, input => input.text != "");

    internal void Submit()
    {
        if (button.interactable && !button.inWaiting) button.OnClick();
    }

    /// <summary>Waits for a request; its refusal is told above the button.</summary>
    internal IKestRequest Await(IKestRequest request) => button.Await(request).AddRspFail(_ => Hint.Refusal(button, request));

    protected static bool Refuse(InputField input, string key)
    {
        Hint.Error(input, key);
        input.Focus();
        return false;
    }

    // A player who has clicked another field wants to write there.
    private static void MoveOn(string text, InputField next)
    {
        if (text != "" && PointerEvents.selected.Living()?.Get<InputField>() is not { isFocused: false }) next.Focus();
    }
}
