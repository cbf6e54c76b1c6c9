namespace Game;

/// <summary>An area attack that lasts as long as the frame animation of its model.</summary>
public class AOE : AreaAttack
{
    protected override bool isOver => attacked && !model.IsSpriteAnimPlaying();

    protected override void Begin()
    {
        var size = 2 * m_Info.aoeRadius * model.scale;
        sceneObject.localScale = new Vector3(size, size, 1);
        model.PlaySpriteAnim();
    }
}
