namespace Bench;

/// <summary>The crowded lane battle in a real window, whose size GAME_WINDOW chooses; its frames don't wait for the display.</summary>
public sealed class DrawnBattle : LaneBattle
{
    private GraphicsDevice? device;

    public override string name => "window";
    protected override string what => $"the two computer players, drawn at {Screen.place.width} x {Screen.place.height}";
    protected override string details => $", {Drawing.callCount} draw calls";
    protected override int frames => 300;

    internal override string Run(double loop)
    {
        if (!GameWindow.Open(name)) return $"{name,-12} needs a display";
        SDL.SDL3.SDL_GL_SetSwapInterval(0);
        (device, Drawing.device) = (Drawing.device, null);
        var result = base.Run(loop);
        GameWindow.Close();
        Screen.Fit(Screen.width, Screen.height);
        return result;
    }

    // The frames that aren't timed needn't be drawn.
    protected override void Frame()
    {
        Drawing.device = device;
        GameWindow.PumpEvents();
        GameWindow.ShowFrame(frame);
        Drawing.device = null;
    }
}
