namespace Game;

/// <summary>A flash that the shield of its target stops, unless the attack ignores shields.</summary>
public sealed class AppointFlashN : AppointFlash
{
    protected override bool PassesShields(AttackInfo attackInfo) => attackInfo.shieldIgnore;
}
