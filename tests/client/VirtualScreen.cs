/*
 * Starts an Xvfb server, opens the game window on it and plays frames of a fixed length. Mouse
 * actions go into SDL's queue as events, and each is followed by a frame, so that the game takes
 * them in one by one. The instance changes static state, namely the display variable,
 * Drawing.device and Screen, and Dispose closes the window before it stops the server.
 */
using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace ClientTests;

/// <summary>The game's own window on a screen that nobody sees, and the mouse above it. Frames pass as fast as the machine can.</summary>
internal sealed unsafe class VirtualScreen : IDisposable
{
    internal const float frame = 1 / 30f;

    /// <summary>Only every tenth frame is drawn, since that costs more than all the rest.</summary>
    private const int drawnEvery = 10;

    private readonly Process server;
    private readonly GraphicsDevice device;
    private int frameCount;

    internal VirtualScreen()
    {
        // With -displayfd 1 the server picks a free display and writes its number to its output
        // once it is ready; reading that line below both waits for it and learns the number.
        server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -nolisten tcp -screen 0 270x480x24")
        {
            RedirectStandardOutput = true
        })!;
        SDL_setenv_unsafe("DISPLAY", $":{server.StandardOutput.ReadLine()}", 1);
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        Assert.True(GameWindow.Open("Test"));
        device = Drawing.device!;
    }

    internal void Run(float seconds)
    {
        for (var time = 0f; time < seconds - 0.001f; time += frame) Show();
    }

    internal void RunUntil(Func<bool> isSo, float seconds)
    {
        for (var time = 0f; !isSo(); time += frame)
        {
            Assert.True(time < seconds);
            Show();
        }
    }

    internal void Click(SceneObject element) => Drag(element, Finger.On(element), 0);

    /// <summary>Presses an element, holds it for a while, and lets go at another place.</summary>
    internal void Drag(SceneObject element, Vector2 to, float hold)
    {
        var from = Finger.On(element);
        Send(SDL_EventType.SDL_EVENT_MOUSE_MOTION, from);
        Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, from);
        Run(hold);
        if (to != from)
        {
            Send(SDL_EventType.SDL_EVENT_MOUSE_MOTION, Vector2.Lerp(from, to, 0.5f));
            Send(SDL_EventType.SDL_EVENT_MOUSE_MOTION, to);
        }
        Send(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, to);
    }

    private void Send(SDL_EventType type, Vector2 place)
    {
        // Turns game units into window pixels; SDL counts y downwards, so at scale 0.5 and yMax
        // 480 a y of 100 becomes 430.
        var (x, y) = (place.x * Screen.scale + Screen.place.x, Screen.place.yMax - place.y * Screen.scale);
        var e = new SDL_Event { type = (uint)type };
        if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION) (e.motion.x, e.motion.y) = (x, y);
        else
        {
            e.button.x = x;
            e.button.y = y;
            e.button.button = (byte)SDLButton.SDL_BUTTON_LEFT;
        }
        SDL_PushEvent(&e);
        Show();
    }

    private void Show()
    {
        // Frames 0, 10, 20 and so on get the device and the others none, so it is kept in a field
        // to be put back.
        Drawing.device = frameCount++ % drawnEvery == 0 ? device : null;
        GameWindow.PumpEvents();
        GameWindow.ShowFrame(frame);
    }

    public void Dispose()
    {
        GameWindow.Close();
        Screen.Fit(Screen.width, Screen.height);
        server.Kill();
        server.Dispose();
    }
}
