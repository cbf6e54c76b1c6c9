namespace ClientTests;

/// <summary>A fight of all kinds of ships leaves nothing to the garbage collector but the buffs that have run out.</summary>
public class SteadyFightTests
{
    private const int ships = 30;
    private const int halfMinute = (int)(30 / TestGame.frame);

    /// <summary>Pools and lists still grow now and then, so it looks for one clean half minute; what recurs spoils them all.</summary>
    [Fact]
    public void HalfAMinuteAllocatesOnlyNewBuffs()
    {
        TestGame.Start();
        var battle = new CrowdedBattle(() => Engine.Frame(TestGame.frame));
        var others = Enumerable.Range(0, 40).Select(_ => CrowdedBattle.WeighGarbage(halfMinute, Frame).other);
        Assert.Contains(0, others);

        void Frame()
        {
            battle.KeepSteady(ships);
            Engine.Frame(TestGame.frame);
        }
    }
}
