namespace Game;

/// <summary>Takes what the unit's AI would attack on its lane.</summary>
public sealed class STFinder_DistanceInChannelEnemy : SkillTargetFinder
{
    private QXUnitAI? _unitAI;

    protected override bool Search()
    {
        if (_unitAI == null) _unitAI = skill.unit!.sceneObject.Get<QXUnitAI>();
        if (_unitAI == null) return false;
        _target.single = _unitAI.FindTargetQX(skill.castDistance);
        return _target.single.Living() is { isAlive: true } && skill.OnCheckTarget(_target);
    }
}
