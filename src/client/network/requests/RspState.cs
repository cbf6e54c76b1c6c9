namespace Game;

/// <summary>How far a request has come.</summary>
public enum RspState
{
    /// <summary>Answered with code 0.</summary>
    RspSucc = 0,

    /// <summary>Answered with another code.</summary>
    RspFail = 1,

    Waiting = 2,

    /// <summary>Refused, given up, or left without a usable answer.</summary>
    Error = 3,

    NoStart = 4,
}
