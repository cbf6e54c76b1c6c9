namespace Game.Parts;

/// <summary>
/// How fast a unit moves and turns at this moment, with all that buffs add. Its namespace keeps it apart from the class that runs the
/// frames.
/// </summary>
public sealed class Engine
{
    public const int moveSpeedMax = 1500;
    public const float rotateSpeedMax = 720;

    public MoveType moveType = MoveType.Light;
    public int moveSpeed;
    public int moveSpeedMin;

    /// <summary>The speed that its parts give it, with which each life begins.</summary>
    public int builtMoveSpeed;

    /// <summary>How many knock-backs hold it at the moment.</summary>
    public int knockBacks;

    public float rotateSpeed;
    public float rotateSpeedMin;

    /// <summary>Counts also while buffs are switched off.</summary>
    public int moveSpeedBuffAddSpecial;

    /// <summary>The share of battlefield events; counts also while buffs are switched off.</summary>
    public int moveSpeedBuffAddEvent;

    public bool disableSpeedBuff;
    public int _moveSpeedBuffAdd;
    public float _rotateSpeedBuffAdd;

    public int moveSpeedBuffAdd
    {
        get => _moveSpeedBuffAdd;
        set
        {
            if (!disableSpeedBuff && moveType != MoveType.Mini) _moveSpeedBuffAdd = value;
        }
    }

    public float rotateSpeedBuffAdd
    {
        get => _rotateSpeedBuffAdd;
        set
        {
            if (moveType != MoveType.Mini) _rotateSpeedBuffAdd = value;
        }
    }

    /// <summary>Forgets everything that was added.</summary>
    public void ClearBuffAdds()
    {
        moveSpeed = builtMoveSpeed;
        _moveSpeedBuffAdd = 0;
        moveSpeedBuffAddSpecial = 0;
        moveSpeedBuffAddEvent = 0;
        _rotateSpeedBuffAdd = 0;
        disableSpeedBuff = false;
    }

    public int moveSpeedBuffed
    {
        get
        {
            if (knockBacks > 0) return 0;
            var speed = moveSpeed + moveSpeedBuffAddSpecial + moveSpeedBuffAddEvent + (disableSpeedBuff ? 0 : moveSpeedBuffAdd);
            return speed < moveSpeedMin ? moveSpeedMin : Math.Min(speed, moveSpeedMax);
        }
    }

    public float rotateSpeedBuffed =>
        Math.Max(rotateSpeedMin, Math.Min(rotateSpeed + (disableSpeedBuff ? 0 : rotateSpeedBuffAdd), rotateSpeedMax));
}
