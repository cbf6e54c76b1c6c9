namespace Game;

public delegate void LoadTaskAsyncStartFunc(LoginTaskAsyncResultWait wait, object? data);

public delegate void LoadTaskAsyncGiveUpFunc(object? data);

public delegate bool LoadTaskAsyncReadyCheckFunc(object? data);

/// <summary>A job that is made of functions, which all get the same data.</summary>
public class LoadTaskAsync_Function(string name, object? data, LoadTaskAsyncStartFunc funcStart,
    LoadTaskAsyncGiveUpFunc? funcGiveUp = null, LoadTaskAsyncReadyCheckFunc? funcReadyCheck = null) : JobTask(
    name, $"LoadTaskAsync_Function.{name}",
    wait => funcStart(wait, data), () => funcGiveUp?.Invoke(data), () => funcReadyCheck?.Invoke(data) ?? true);
