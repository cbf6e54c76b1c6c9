using ClientTests;

namespace Bench;

/// <summary>
/// The first battle of a run in the real window, whose size GAME_WINDOW chooses: each kind of ship comes, fights and dies for the first
/// time. Its frames don't wait for the display.
/// </summary>
public sealed class DrawnBattle : Measurement
{
    /// <summary>Frames from one ship to the next.</summary>
    private const int arrival = 13;

    private const int crowdedFrames = 240;
    private const int ordinaryShips = 15;
    private const double aim = 25;
    private const double ordinaryCalls = 12, crowdedCalls = 60;

    public override string name => "window";
    protected override bool needsDisplay => true;
    protected override string what => "a battle in the real window, from its first frame to a crowd of all kinds of ships";

    protected override void Measure()
    {
        if (!GameWindow.Open(name)) throw new InvalidOperationException("The window can't be opened");
        SDL.SDL3.SDL_GL_SetSwapInterval(0);
        OnlineGame.Start(content);
        var battle = new CrowdedBattle(Frame);
        var coming = Play(battle, arrival * ordinaryShips, Arrive);
        var calls = Drawing.callCount;
        coming.AddRange(Play(battle, arrival * (LaneBattle.mostShips - ordinaryShips), Arrive));
        var crowded = Play(battle, crowdedFrames, _ => LaneBattle.mostShips);
        var crowd = $"{UnitManager.allUnits.Count} ships at {Screen.place.width} x {Screen.place.height}";
        var crowdCalls = Drawing.callCount;
        var dying = UnitManager.allUnits.Where(unit => !unit.isSpecial).ToList().ConvertAll(unit => Cost.Of(() =>
        {
            unit.Die();
            Frame();
        }));
        GameWindow.Close();

        List<Cost> all = [.. coming, .. crowded, .. dying];
        Report.Figure($"draw calls of a battle with {ordinaryShips} ships a side", calls, "", ordinaryCalls);
        Report.Figure($"draw calls of {crowd}", crowdCalls, "", crowdedCalls);
        Report.Figure("the most that the main thread works in a frame", all.Max(cost => cost.work), "ms", aim);
        Report.Longest("the longest frame, with its wait for the graphics", new Timings(all).worst, aim: null);
        Report.Usual($"a frame of {crowd}", new Timings(crowded), aim: null);
    }

    private static int Arrive(int frame) => frame % arrival == 0 ? LaneBattle.mostShips : 0;

    /// <param name="ships">By frame: how many each side is to have; with fewer, it gets one more.</param>
    private static List<Cost> Play(CrowdedBattle battle, int frames, Func<int, int> ships) =>
    [
        .. Enumerable.Range(0, frames).Select(frame => Cost.Of(() =>
        {
            battle.Supply(ships(frame));
            Frame();
        })),
    ];

    private static void Frame()
    {
        GameWindow.PumpEvents();
        GameWindow.ShowFrame(step);
    }
}
