namespace Game;

/// <summary>A shot or an effect: it belongs to one battle and is used again within it.</summary>
public interface IBattleObject
{
    SceneObject sceneObject { get; }

    /// <summary>The number of the battle that used it last.</summary>
    int sceneCounter { get; set; }

    bool isFree { get; }

    /// <summary>Ends the use.</summary>
    void Free();
}
