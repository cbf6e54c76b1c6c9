namespace Game;

/// <summary>Hears how sharing ended.</summary>
public delegate void ShareResultDelegate(string text);

/// <summary>The callbacks that a share bridge is given.</summary>
public class KestShareInitParams
{
    public ShareResultDelegate? onShareSucc;
    public ShareResultDelegate? onShareFail;
}

/// <summary>The bridge through which a player hands a text or picture to other programs.</summary>
public interface IKestShare : IKestBridge
{
    void Init(KestChlCfg cfg, KestShareInitParams p);
    void Open(string title, string content, string url, string? imagePath);
}
