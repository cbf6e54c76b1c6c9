namespace Game;

/// <summary>The system utilities of a channel without any: messages go into the log.</summary>
public class KestSystemUtilsBase : IKestSystemUtils
{
    public virtual bool isInitOK => true;

    public virtual void Init(KestChlCfg cfg) { }
    public virtual void Free() { }
    public virtual void ShowMessage(string msg) => EngineLog.Info($"KestSystemUtilsBase.ShowMessage:{msg}");
    public virtual void CallExitUI() { }
    public virtual string GetUniqueDeviceId() => "";
    public virtual string GetMacAddress() => "";
    public virtual bool IsAppInstalled(string id) => false;
}
