using KestUI;

namespace Game;

/// <summary>An operation that raises something by up to a number of levels.</summary>
public abstract class OperButtonInfoLevelUp : OperButtonInfo
{
    protected readonly int maxLevelAdd;

    protected OperButtonInfoLevelUp(int levelAdd, Action<KestButton>? onClickPost)
    {
        maxLevelAdd = levelAdd;
        name = LevelUpName(levelAdd);
        onClick = OnClick + onClickPost;
        onCheck = OnCheck;
        audioClick = QXAudio.UILevelUp;
    }

    public abstract bool OnCheck(KestButton button);

    public abstract void OnClick(KestButton button);
}
