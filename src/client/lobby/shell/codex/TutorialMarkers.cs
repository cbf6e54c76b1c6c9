namespace Game;

/// <summary>Marks the object that the tutorial points at to open the menu.</summary>
public sealed class Tutorial_OpenMenu : Component;

/// <summary>Marks the object that the tutorial points at to open the research.</summary>
public sealed class Tutorial_OpenResearch : Component;

/// <summary>Notes, when its object is first seen, that the player has had his first reward.</summary>
public sealed class Tutorial_Pass1Reward : Component
{
    protected override void OnEnable()
    {
        if (QXProgressSetting.instance.getFirstReward) return;
        QXProgressSetting.instance.getFirstReward = true;
        QXProgressSetting.Save();
    }
}
