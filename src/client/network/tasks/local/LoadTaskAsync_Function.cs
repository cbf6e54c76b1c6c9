namespace Game;

/// <summary>Sets the job off, which then writes into the wait how it stands.</summary>
public delegate void LoadTaskAsyncStartFunc(LoginTaskAsyncResultWait wait, object? data);

/// <summary>Ends the job early, when the login that waits for it is broken off.</summary>
public delegate void LoadTaskAsyncGiveUpFunc(object? data);

/// <summary>Whether the job can begin.</summary>
public delegate bool LoadTaskAsyncReadyCheckFunc(object? data);

/// <summary>A job that is made of functions, which all get the same data.</summary>
public class LoadTaskAsync_Function(string name, object? data, LoadTaskAsyncStartFunc funcStart,
    LoadTaskAsyncGiveUpFunc? funcGiveUp = null, LoadTaskAsyncReadyCheckFunc? funcReadyCheck = null) : JobTask(
    name, $"LoadTaskAsync_Function.{name}",
    wait => funcStart(wait, data), () => funcGiveUp?.Invoke(data), () => funcReadyCheck?.Invoke(data) ?? true);
