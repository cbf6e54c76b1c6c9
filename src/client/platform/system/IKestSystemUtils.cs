namespace Game;

/// <summary>The bridge to the small services of the device.</summary>
public interface IKestSystemUtils : IKestBridge
{
    void Init(KestChlCfg cfg);
    void ShowMessage(string msg);
    void CallExitUI();

    /// <summary>Empty where the device doesn't tell it.</summary>
    string GetUniqueDeviceId();

    string GetMacAddress();
    bool IsAppInstalled(string id);
}
