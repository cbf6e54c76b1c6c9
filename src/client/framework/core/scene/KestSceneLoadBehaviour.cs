namespace Game;

/// <summary>Set up by its page when the scene begins.</summary>
public interface IKestSceneInit
{
    void SceneInit();
}

/// <summary>Takes part in the loading of a scene.</summary>
public interface IKestSceneLoad
{
    IEnumerator<Wait> SceneLoad(KestSceneLoadState state);
}

/// <summary>What a scene load tells those who take part in it.</summary>
public class KestSceneLoadState
{
    public int sceneLoadCount { get; set; }
}

/// <summary>Base of components that pages set up and load with the scene.</summary>
public class KestSceneLoadBehaviour : Component, IKestSceneInit, IKestSceneLoad
{
    public virtual void SceneInit() { }

    public virtual IEnumerator<Wait> SceneLoad(KestSceneLoadState state)
    {
        yield break;
    }
}
