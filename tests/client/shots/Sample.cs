using System.Reflection;

namespace ClientTests;

/// <summary>One screen with fitting data; the method Win of the class BattleSamples is called "Battle.Win".</summary>
internal sealed class Sample(MethodInfo method)
{
    /// <summary>By then the screen has stopped moving in.</summary>
    private const float secondsToSettle = 1.5f;

    internal static Language[] languages { get; } = [Language.English, Language.ChineseSimplified];

    internal static Sample[] all { get; } =
    [
        .. typeof(Sample).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(method => method.IsDefined(typeof(SampleAttribute)))
            .Select(method => new Sample(method))
            .OrderBy(sample => sample.name, StringComparer.Ordinal),
    ];

    internal string name { get; } = $"{method.DeclaringType!.Name.Replace("Samples", "")}.{method.Name}";

    /// <summary>Opens the screen and leaves it open; returns a line for each thing that is wrong with it.</summary>
    internal List<string> Open(Language language)
    {
        TestLog.Listen();
        TestGame.language = language;
        method.CreateDelegate<Action>()();
        Finger.Run(secondsToSettle);
        return [.. TestLog.TakeAll().Concat(ScreenCheck.Run()).Distinct()];
    }
}
