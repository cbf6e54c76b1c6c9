/*
 * Counts repeatTimer down in each casting step, and at each pulse passes the friends picked by
 * auraAreaType to Give, which leaves out the dead and, without includeSelf, the skill's own unit.
 * Nothing here takes the buff from a friend who leaves: it has to run out by itself, so its
 * duration must be longer than the pulse.
 */
namespace Game;

/// <summary>Hands a buff to the friends in its area again and again, so that they keep it while they stay there.</summary>
public class SkillAuraBuff : Skill
{
    private const float pulse = 0.2f;

    [Param("buff")] public string buffName = "";
    [Param("targetEnemy")] public bool targetEnemy;
    [Param("targetChannel")] public bool targetChannel;
    [Param("auraRadius")] public float auraRadius;
    [Param("auraAreaType")] public AuraAreaType auraAreaType;
    [Param("includeSelf")] public bool includeSelf;
    private float repeatTimer;

    protected override void OnNew()
    {
        mode = SkillMode.Passive;
        forbidAvoid = true;
    }

    protected override void OnStartCast() { }

    protected override bool OnCasting()
    {
        // The timer starts at 0, so the first step gives at once; later a pulse of 0.2 s comes
        // round twice within a buff of 0.5 s such as BuffAuraSuperAtDfUp.
        repeatTimer -= Time.step;
        if (repeatTimer > 0) return true;
        repeatTimer = pulse;
        if (auraAreaType == AuraAreaType.Channel) GiveToLane();
        else GiveToSide();
        return true;
    }

    private void GiveToLane()
    {
        for (var node = friendsOnLane?.First; node is not null; node = node.Next)
            if (node.Value != null) Give(node.Value.unit);
    }

    private void GiveToSide()
    {
        foreach (var friend in UnitManager.GetUnits(unit!.playerId))
            if (auraAreaType == AuraAreaType.All || KestDir2D.DistanceLessThan(friend.position, unit.position, auraRadius)) Give(friend);
    }

    private void Give(Unit? friend)
    {
        if (friend != null && friend.isAlive && (includeSelf || friend != unit))
            Buff.CreateAndAdd(friend, this, buffName, BuffGetMode.Aura);
    }
}

/// <summary>Which friends an aura reaches.</summary>
public enum AuraAreaType
{
    Channel, All, Radius,
}
