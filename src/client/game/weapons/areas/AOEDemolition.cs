namespace Game;

/// <summary>An area attack that also sets off the charges of its own side around it.</summary>
public class AOEDemolition : AOE
{
    protected override void _TakeAttack()
    {
        base._TakeAttack();
        var friends = LayerManager.GetLayer(m_Unit).unitMask;
        foreach (ref readonly var hit in strike.FindInCircle(sceneObject.position, m_Info.aoeRadius, friends))
        {
            var place = hit.collider.sceneObject;
            if (place.Get<AOEHolder>() != null && place.Get<SimpleUnit>() is { } charge) charge.Die();
        }
    }
}
