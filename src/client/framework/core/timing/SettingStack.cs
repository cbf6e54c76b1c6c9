namespace Game;

/// <summary>A value that several places want to set at the same time; its token withdraws the setting.</summary>
public abstract class StackedSetting<T>(T value)
{
    internal readonly T value = value;

    /// <summary>Withdrawn while a later setting was still in force.</summary>
    public bool cancel { get; internal set; }
}

/// <summary>Lets the latest setting that is still in force decide, and below all of them the base value.</summary>
internal sealed class SettingStack<T, TSetting>(T start, Action<T> apply) where TSetting : StackedSetting<T>
{
    private readonly Stack<TSetting> stack = [];
    private T own = start;

    internal T baseValue
    {
        get => own;
        set
        {
            own = value;
            Update();
        }
    }

    internal TSetting Push(TSetting setting)
    {
        apply(setting.value);
        stack.Push(setting);
        return setting;
    }

    /// <summary>False when a later setting goes on deciding.</summary>
    internal bool Withdraw(TSetting setting)
    {
        if (stack.Count == 0) return true;
        if (stack.Peek() != setting)
        {
            if (stack.Contains(setting)) setting.cancel = true;
            return false;
        }
        stack.Pop();
        Update();
        return true;
    }

    internal void Clear(T value)
    {
        stack.Clear();
        baseValue = value;
    }

    private void Update()
    {
        while (stack.TryPeek(out var top) && top.cancel) stack.Pop();
        apply(stack.TryPeek(out var deciding) ? deciding.value : own);
    }
}
