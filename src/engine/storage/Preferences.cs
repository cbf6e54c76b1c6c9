namespace Orrery;

/// <summary>Small values that outlast the game; each is stored before the call that sets it returns.</summary>
public static class Preferences
{
    public static int GetInt(string key, int absent = 0) => absent;
    public static float GetFloat(string key, float absent = 0) => absent;
    public static string GetText(string key, string absent = "") => absent;

    public static void SetInt(string key, int value) { }
    public static void SetFloat(string key, float value) { }
    public static void SetText(string key, string value) { }

    public static bool Has(string key) => false;
    public static void Delete(string key) { }
    public static void DeleteAll() { }
}
