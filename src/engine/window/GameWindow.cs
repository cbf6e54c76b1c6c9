using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Orrery;

/// <summary>The window of the game and the loop that feeds it.</summary>
public static unsafe class GameWindow
{
    private static SDL_Window* window;
    private static GL? gl;
    private static bool isHidden;

    /// <summary>Null where the system itself tells that the window is hidden.</summary>
    private static SwapWaits? waits;

    private static volatile bool isSignalled;

    /// <summary>Why the window couldn't be opened.</summary>
    private static string failure = "";

    /// <summary>Serves while there is no window.</summary>
    private static string ownClipboard = "";

    /// <summary>Frames a second that the loop aims at.</summary>
    public static int frameRate { get; set; } = 60;

    public static bool isOpen => window is not null;

    /// <summary>What the system's clipboard holds as text.</summary>
    public static string clipboard
    {
        get => window is null ? ownClipboard : SDL_GetClipboardText() ?? "";
        set
        {
            ownClipboard = value;
            if (window is not null) SDL_SetClipboardText(value);
        }
    }

    /// <summary>Tells the system whether a text field wants characters, and where it lies on the screen.</summary>
    public static void WantText(bool wanted, Rect place = default)
    {
        if (window is null) return;
        if (!wanted)
        {
            SDL_StopTextInput(window);
            return;
        }
        var area = WindowPlace.Of(window).ToWindow(place);
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    /// <summary>Tells on the terminal and in a box why the game ends before it has a window.</summary>
    public static void Complain(string text)
    {
        Console.Error.WriteLine(text);
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        ShowBox(text);
    }

    /// <summary>Runs frames until the game ends, and returns its exit code.</summary>
    public static int Run(string title)
    {
        if (!Open(title))
        {
            ShowBox(failure);
            return 1;
        }
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, AskToQuit);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, AskToQuit);
        var clock = Stopwatch.StartNew();
        var last = TimeSpan.Zero;
        while (Engine.exitCode is null)
        {
            PumpEvents();
            if (isSignalled) Engine.Quit();
            if (isHidden)
            {
                // Nobody sees it, so the game stands still, and so does its clock.
                if (waits is null) SDL_Delay(50);
                else Swap(waits);
                last = clock.Elapsed;
                continue;
            }
            var now = clock.Elapsed;
            ShowFrame((float)(now - last).TotalSeconds);
            last = now;
            WaitForNext(clock, now);
        }
        Close();
        return Engine.exitCode ?? 0;
    }

    /// <summary>Shows a box that stays until it is closed; without a display, trying would only fill the terminal with warnings.</summary>
    private static void ShowBox(string text)
    {
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, Application.name, text, null);
    }

    /// <summary>The first signal ends the game in good order, as closing the window does; a second one ends a game that hangs.</summary>
    private static void AskToQuit(PosixSignalContext signal) => (signal.Cancel, isSignalled) = (!isSignalled, true);

    internal static void ShowFrame(float seconds)
    {
        Engine.Frame(seconds);
        if (waits is null) SDL_GL_SwapWindow(window);
        else Swap(waits);
    }

    /// <summary>The game stands still once nobody asks for its pictures, and goes on with the first that is wanted.</summary>
    private static void Swap(SwapWaits waits)
    {
        // Otherwise drivers that draw in software do so during the swap, and a slow one would seem to wait.
        if (!Engine.hasFocus) gl!.Finish();
        var began = Stopwatch.GetTimestamp();
        SDL_GL_SwapWindow(window);
        waits.Count(Stopwatch.GetElapsedTime(began), Engine.hasFocus);
        SetHidden(waits.areInVain);
    }

    internal static bool Open(string title)
    {
        // Task bars and sound mixers would call the game "dotnet".
        SDL_SetAppMetadata(title, Application.version, title);
        // The click with which the player comes back from another program counts.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // Text fields show what an input method is composing.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) return Fail("No display can be opened");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        // Things are sorted before they are drawn.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var (width, height) = FirstSize();
        window = SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null || SDL_GL_CreateContext(window) is null) return Fail("No window with OpenGL 3.3 can be opened");
        SDL_GL_SetSwapInterval(1);
        waits = SDL_GetCurrentVideoDriver() == "wayland" ? new SwapWaits() : null;
        gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        Drawing.device = new GraphicsDevice(gl);
        Fit();
        SoundDevice.Open();
        return true;
    }

    private static bool Fail(string what)
    {
        failure = $"{what}: {SDL_GetError()}";
        Console.Error.WriteLine(failure);
        return false;
    }

    /// <summary>
    /// The largest window in the screen's shape with some room left around it, or what GAME_WINDOW says, such as 540x960.
    /// </summary>
    private static (int width, int height) FirstSize()
    {
        var wish = Environment.GetEnvironmentVariable("GAME_WINDOW")?.Split('x');
        if (wish is [var x, var y] && int.TryParse(x, out var width) && int.TryParse(y, out var height)) return (width, height);
        SDL_Rect desktop;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desktop)) return (Screen.width / 2, Screen.height / 2);
        var scale = MathF.Min(1, MathF.Min(desktop.w * 0.95f / Screen.width, desktop.h * 0.92f / Screen.height));
        return ((int)(Screen.width * scale), (int)(Screen.height * scale));
    }

    private static void Fit()
    {
        var place = WindowPlace.Of(window);
        Screen.Fit(place.pixelWidth, place.pixelHeight);
    }

    internal static void Close()
    {
        SoundDevice.Close();
        Drawing.device = null;
        // A driver that draws in software can hang for ever when it is closed in the middle of a frame.
        gl?.Finish();
        gl = null;
        SDL_DestroyWindow(window);
        window = null;
        SDL_Quit();
    }

    internal static void PumpEvents()
    {
        SDL_Event e;
        var place = WindowPlace.Of(window);
        while (SDL_PollEvent(&e))
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                    Engine.Quit();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                    Fit();
                    place = WindowPlace.Of(window);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                    SetHidden(true);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                    SetHidden(false);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    Engine.Focus(e.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
                    // From now on the system may keep it to itself that the button is let go.
                    if (!Engine.hasFocus) InputQueue.Add(new InputEvent(InputKind.PointerLost));
                    break;
                default:
                    if (WindowInput.TryRead(e, place, out var input)) InputQueue.Add(input);
                    break;
            }
    }

    private static void SetHidden(bool hidden)
    {
        if (isHidden == hidden) return;
        isHidden = hidden;
        SoundDevice.Pause(hidden);
        Engine.Pause(hidden);
    }

    /// <summary>
    /// Holds the frame rate on displays without a rhythm; it ends a little early, so as not to miss the rhythm of others.
    /// </summary>
    private static void WaitForNext(Stopwatch clock, TimeSpan began)
    {
        var rest = TimeSpan.FromSeconds(1.0 / frameRate) - TimeSpan.FromMilliseconds(0.5) - (clock.Elapsed - began);
        if (rest > TimeSpan.Zero) SDL_DelayPrecise((ulong)rest.Ticks * 100);
    }
}
