namespace Game;

/// <summary>One line of the server list as the player sees it; several may lead to the same server.</summary>
public class ServerEntryInfo
{
    public const int State_Normal = 0;
    public const int State_Crowd = 1;
    public const int State_Full = 2;
    public const int State_Offline = 101;
    public const int State_Stop = 102;

    /// <summary>The entry's number as a text, perhaps with leading zeros.</summary>
    public string entryId = "";

    public int serverId;
    public string name = "";
    public Dictionary<string, string> langNames = [];
    public int state;

    /// <summary>The larger, the more it is recommended.</summary>
    public int recommond;

    /// <summary>The tab under which it stands.</summary>
    public int catogory;

    public float order;

    public bool isValid => state is State_Normal or State_Crowd or State_Full;
    public bool isFull => state == State_Full;
    public ServerInfo? server => MainServerList.GetServer(serverId);
    public string fullName => FullName(name, entryId);
    public string shortName => ShortName(name, entryId);

    public static string FullName(string name, string id) => $"{name} {id}";
    public static string ShortName(string name, string id) => "s" + id.Trim().TrimStart('0');
    public static string FullNumber(string name, string id) => id;

    public string GetLocaleName(string lang) => langNames.GetValueOrDefault(lang) ?? langNames[MainServerList.defaultLang];
}
