namespace Game;

/// <summary>A boss of another kind on each lane.</summary>
public class MEBoss_3 : MEBoss
{
    protected override int[] PickLanes() => genInAll ? [0, 1, 2] : base.PickLanes();
    protected override DataGenericUnit TypeOn(int lane) => info[lane];
}
