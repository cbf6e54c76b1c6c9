namespace Game;

/// <summary>A marker that turns, with its first child turning at a speed of its own.</summary>
public class QX2SkillCastIndicator : Component
{
    private const float outerSpeed = 180;
    private const float innerSpeed = 45;

    public float t1;
    public float t2;

    protected override void OnStep()
    {
        t1 += outerSpeed * Time.step;
        t2 += innerSpeed * Time.step;
        sceneObject.angles = new Vector3(0, 0, t1);
        if (sceneObject.children.Count > 0) sceneObject.children[0].angles = new Vector3(0, 0, t2);
    }
}
