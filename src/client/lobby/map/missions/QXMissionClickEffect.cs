namespace Game;

/// <summary>An unseen mark of a tap, as large as what was tapped.</summary>
public sealed class QXMissionClickEffect : Component
{
    private const float ownRadius = 256;

    public QXMissionClickEffect Init(float r, Vector3 p)
    {
        sceneObject.localPosition = p;
        sceneObject.localScale = new Vector3(r / ownRadius, r / ownRadius, 1);
        sceneObject.Get<Renderer>()!.enabled = false;
        return this;
    }

    /// <summary>The effect stays unseen.</summary>
    public void Show() { }
}
