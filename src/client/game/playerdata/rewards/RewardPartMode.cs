namespace Game;

/// <summary>How a part that is a reward comes about.</summary>
public enum RewardPartMode
{
    Random, Special, Data, Template, UserData,
    _Error = 99,
}
