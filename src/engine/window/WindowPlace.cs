using SDL;
using static SDL.SDL3;

namespace Orrery;

/// <summary>The size of the window, in the points in which the system counts and in real pixels.</summary>
internal readonly unsafe record struct WindowPlace(int width, int height, int pixelWidth, int pixelHeight)
{
    internal static WindowPlace Of(SDL_Window* window)
    {
        int width, height, pixelWidth, pixelHeight;
        SDL_GetWindowSize(window, &width, &height);
        SDL_GetWindowSizeInPixels(window, &pixelWidth, &pixelHeight);
        return new WindowPlace(width, height, pixelWidth, pixelHeight);
    }

    private float density => (float)pixelWidth / Math.Max(1, width);

    /// <summary>The point of the screen under a point of the window.</summary>
    internal Vector2 ToScreen(float x, float y) => new(
        (x * density - Screen.place.x) / Screen.scale, (pixelHeight - y * density - Screen.place.y) / Screen.scale);

    internal SDL_Rect ToWindow(Rect onScreen) => new()
    {
        x = (int)((onScreen.x * Screen.scale + Screen.place.x) / density),
        y = (int)((pixelHeight - onScreen.yMax * Screen.scale - Screen.place.y) / density),
        w = (int)(onScreen.width * Screen.scale / density),
        h = (int)(onScreen.height * Screen.scale / density),
    };
}
