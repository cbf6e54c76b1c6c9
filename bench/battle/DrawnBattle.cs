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

    private const int steadyFrames = 300;

    public override string name => "window";
    internal override bool needsDisplay => true;
    protected override string what => "a battle in the real window, from its first frame to a crowd of all kinds of ships";

    protected override void Measure()
    {
        if (!GameWindow.Open(name)) throw new InvalidOperationException("The window can't be opened");
        SDL.SDL3.SDL_GL_SetSwapInterval(0);
        OnlineGame.Start(content);
        var battle = new CrowdedBattle(Frame);
        var frame = 0;
        var opening = Timings.Of(LaneBattle.approach, () =>
        {
            battle.Supply(frame++ % arrival == 0 ? LaneBattle.mostShips : 0);
            Frame();
        });
        Report.Longest("the longest frame while the ships come", opening.worst, aim: 50);
        var crowd = Timings.Of(steadyFrames, () =>
        {
            battle.Supply(LaneBattle.mostShips);
            Frame();
        });
        Report.Usual($"a frame of {UnitManager.allUnits.Count} ships at {Screen.place.width} x {Screen.place.height}", crowd, aim: null);
        Report.Figure("draw calls", Drawing.callCount, "");
        var losses = Timings.Of(UnitManager.allUnits.Count(unit => !unit.isSpecial), () =>
        {
            UnitManager.allUnits.FirstOrDefault(unit => unit.isAlive && !unit.isSpecial).Living()?.Die();
            battle.Supply(ships: 0);
            Frame();
        });
        Report.Longest("the longest frame while they fight and die", new Timings([crowd.worst, losses.worst]).worst, aim: 50);
        GameWindow.Close();
    }

    private static void Frame()
    {
        GameWindow.PumpEvents();
        GameWindow.ShowFrame(step);
    }
}
