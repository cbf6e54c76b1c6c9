namespace Orrery;

/// <summary>Which program this is; the game says it before anything asks.</summary>
public static class Application
{
    public static string name { get; private set; } = "";

    /// <summary>Tells it from all other programs, in the form "com.maker.product".</summary>
    public static string id { get; private set; } = "";

    public static string version { get; private set; } = "";

    public static void Describe(string name, string id, string version)
    {
        Application.name = name;
        Application.id = id;
        Application.version = version;
    }
}
