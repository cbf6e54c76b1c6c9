namespace Game;

/// <summary>Who plays on this device, and on which server.</summary>
public class DataUser
{
    public string id = "local";

    static DataUser() => Engine.OnReset(() => (instance, serverId) = (new DataUser(), 0));

    public static DataUser instance { get; private set; } = new();
    public static int serverId { get; set; }
}
