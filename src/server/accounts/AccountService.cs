namespace Server;

/// <summary>
/// The web service that signs players in and changes their accounts.
/// </summary>
/// <remarks>A code from 100 to 199 makes a game forget its account, so it is given only where that is right.</remarks>
public sealed partial class AccountService(
    Database database, Accounts accounts, Roles roles, Passwords passwords, ClientProof proof, ServerOptions options)
{
    public const string path = "user/";

    private const int longestContact = 254;
    private const int digestLength = 32;

    public void AddTo(WebVerbs web)
    {
        AddSignIns(web);
        AddChanges(web);
    }

    private void On(WebVerbs web, string verb, Func<Json, Task<Json>> handle) => web.Post(path + verb, (body, _) =>
    {
        proof.Check(body);
        return handle(body);
    });

    private Account Named(Json body) => accounts.Find(body.Text("id")) ?? throw new Refusal(RspCode.UserError_NoUser);

    /// <summary>The account that a request names, if it has signed in on the device from which the request comes.</summary>
    private Account OfThisDevice(Json body)
    {
        var account = Named(body);
        Refusal.Unless(accounts.KnowsDevice(account, body.Text("deviceId")), RspCode.UserError_DeviceIdUnmatch);
        return account;
    }

    private async Task<Account> WithPassword(Account account, string password, Json body)
    {
        await passwords.Check(account, password, accounts.KnowsDevice(account, body.Text("deviceId")));
        return account;
    }

    /// <summary>Hashing takes a moment, so it is never done while the database is held.</summary>
    private Task<string> HashNewPassword(Json body)
    {
        var digest = body.Text("password");
        Refusal.Unless(digest.Length == digestLength);
        return passwords.Hash(digest);
    }

    /// <summary>Makes a registered account of a guest, with a phone number, an e-mail address or both.</summary>
    private async Task<Account> Register(Func<Account> guest, Json body)
    {
        var phoneNumber = Contact(body, "phoneNumber", KestStringTool.IsPhoneNumber);
        var email = Contact(body, "email", KestStringTool.IsEmail);
        Refusal.Unless(phoneNumber is not null || email is not null);
        var passwordHash = await HashNewPassword(body);
        return database.Transaction(() =>
        {
            var account = guest();
            Refusal.Unless(!account.isRegistered, RspCode.UserError_StateError);
            Refusal.Unless(email is null || accounts.WithEmail(email) is null, RspCode.UserError_EmailUsed);
            Refusal.Unless(phoneNumber is null || accounts.WithPhoneNumber(phoneNumber) is null, RspCode.UserError_PhoneNumberUsed);
            return accounts.Save(account with { phoneNumber = phoneNumber, email = email, passwordHash = passwordHash });
        });
    }

    /// <returns>Null when the player has left it empty.</returns>
    private static string? Contact(Json body, string field, Func<string, bool> hasItsForm)
    {
        var text = body.Text(field);
        if (text == "") return null;
        Refusal.Unless(text.Length <= longestContact && hasItsForm(text));
        return text;
    }
}
