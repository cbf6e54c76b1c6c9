namespace Game;

/// <summary>What all bridges to a channel's services have in common.</summary>
public interface IKestBridge
{
    /// <summary>The service has started; the first screen waits for that.</summary>
    bool isInitOK { get; }

    void Free();
}
