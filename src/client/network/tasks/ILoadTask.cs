namespace Game;

/// <summary>A piece of work that a queue starts and steps until it is complete.</summary>
public interface ILoadTask
{
    bool isStart { get; }
    bool isComplete { get; }

    /// <summary>Only counts once it is complete.</summary>
    bool isOK { get; }

    /// <summary>From 0 to 1.</summary>
    float progress { get; }

    string taskName { get; }
    int rspCode { get; }

    /// <summary>Set by the queue that takes it.</summary>
    int priority { get; set; }

    /// <summary>The task's name and state, for the log of a failure.</summary>
    string debugMsg { get; }

    string debugName { get; }

    void Start();
    void GiveUp();
    void Update();

    /// <summary>Whether it may start now; only the background queue asks.</summary>
    bool ReadyCheck();
}
