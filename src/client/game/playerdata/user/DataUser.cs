namespace Game;

/// <summary>The player of this device and how he signs in; saved so that the next start needn't ask.</summary>
public class DataUser
{
    public const string filename = "User";

    /// <summary>The account's id at the account service.</summary>
    public string gid = "";

    /// <summary>The role's id at the game server.</summary>
    public string id = "";

    public string loginToken = "";
    public UserLoginMode loginMode;

    /// <summary>The digest of the typed password, which is as good as the password itself.</summary>
    public string password = "";

    public string socialPlatformType = "";
    public string socialPlatformId = "";
    public string userAgentId = "";
    public string userAgentPlatformName = "";
    public string userAgentLoginData = "";
    public string? rnRealName;
    public string? rnIdNumber;

    /// <summary>The player has proved his real name.</summary>
    public bool rnPass;

    /// <summary>One of the age bands of <see cref="SimpleAntiAddictionTool"/>.</summary>
    public int rnAgeLimit;

    public bool signInSucc;
    public bool socialPlatformBind;
    public string socialPlatformBindUserId = "";
    public string phoneNumber = "";
    public string email = "";
    public bool isRegister;
    public bool super;
    public bool robot;
    public string lastLoginEntryId = "";

    static DataUser() => Engine.OnReset(() =>
    {
        instance = null;
        damagedFile = null;
        serverId = 0;
        loginEntryInfo = mainEntryInfo = null;
    });

    /// <summary>Null until it has been loaded.</summary>
    public static DataUser? instance { get; set; }

    /// <summary>The file for whose damage the saved account can't be used; null once the player has been told.</summary>
    public static string? damagedFile { get; set; }

    public static int serverId { get; set; }

    /// <summary>The entry that the player chose.</summary>
    public static ServerEntryInfo? loginEntryInfo { get; set; }

    /// <summary>The main entry of the server behind it.</summary>
    public static ServerEntryInfo? mainEntryInfo { get; set; }

    public bool isNormalUser => !super && !robot;
    public bool useUserAgentLogin => loginMode == UserLoginMode.UserAgent;
    public bool useSocialPlatformLogin => loginMode == UserLoginMode.SocialPlatform;
    public bool isSocialPlatformBind => socialPlatformBind;
    public bool isGuest => !isRegisterOrBind;
    public bool isRegisterOrBind => useUserAgentLogin || isRegister || socialPlatformBind;

    // Always enciphered and never with a plain copy, however other files are kept.
    private static string path => $"{KestPersistentFile.dataPath}/{filename}.xd";

    // A guest has no other way back to his role than this record.
    private static string sparePath => $"{path}.spare";

    /// <summary>The saved record, or a new one when there is none that can be read.</summary>
    public static DataUser Load()
    {
        string[] copies = [.. new[] { path, sparePath }.Where(File.Exists)];
        var user = copies.Select(Read).FirstOrDefault(record => record is not null);
        if (user is null && copies is not [])
        {
            // What can't even be opened isn't damaged; it may belong to another user of the system, which the error tells.
            foreach (var copy in copies) File.OpenRead(copy).Dispose();
            SetAside(TwinFile.Damaged(path));
        }
        user ??= new DataUser();
        if (UserAgentTool.isUserAgentEnable) user.loginMode = UserLoginMode.UserAgent;
        return user;
    }

    public static void LoadLocalData() => instance = Load();

    /// <summary>Keeps a record that can't be used, for whoever can mend the damaged file.</summary>
    public static void SetAside(string damagedFile)
    {
        TwinFile.SetAside(path);
        DataUser.damagedFile = damagedFile;
    }

    public static void Apply(ServerEntryInfo entryInfo)
    {
        serverId = entryInfo.serverId;
        loginEntryInfo = entryInfo;
        mainEntryInfo = entryInfo.server?.mainEntry;
    }

    public void Save()
    {
        KestXmlSerialize.Serialize(this, path, KestFile.EncryptionMode.Normal);
        KestXmlSerialize.Serialize(this, sparePath, KestFile.EncryptionMode.Normal);
    }

    /// <summary>Forgets the account and deletes what its role has saved on this device.</summary>
    public void DeleteLocalData()
    {
        if (id != "") KestSavingFile.DeleteSaveSlot($"{serverId}-{id}");
        Forget();
    }

    /// <summary>Forgets the account; a guest, who can't sign in again, is also removed at the account service.</summary>
    public void SignOutClear()
    {
        if (isGuest && gid != "") UserGlobalServer.RemoveGuest();
        Forget();
    }

    private static DataUser? Read(string file) => KestXmlSerialize.Deserialize<DataUser>(file, KestFile.EncryptionMode.Normal);

    private void Forget()
    {
        if (File.Exists(sparePath)) File.Delete(sparePath);
        if (File.Exists(path)) File.Delete(path);
        gid = id = "";
        KestSavingFile.SetSaveSlot("");
    }
}
