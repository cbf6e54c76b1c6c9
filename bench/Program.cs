using System.Diagnostics;
using System.Globalization;
using Bench;

if (args is ["career", .. var words])
{
    if (CareerOptions.Parse(words) is not { } options)
    {
        Console.Error.WriteLine($"Usage: {CareerOptions.usage}");
        return 1;
    }
    new Career(options).Run(Measurement.content);
    return 0;
}

// Measures how long frames take without a window: dotnet run -c Release --project bench -- [names]
// The ratio sets each time against a fixed loop timed in the same run, since machines differ.
var all = typeof(Measurement).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Measurement)))
    .Select(type => (Measurement)Activator.CreateInstance(type)!).OrderBy(m => m.name, StringComparer.Ordinal).ToList();
if (args.FirstOrDefault(name => all.TrueForAll(m => m.name != name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no measurement {unknown}, only {string.Join(", ", all.Select(m => m.name))}");
    return 1;
}

var loop = FixedLoop();
Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{"fixed loop",-12} {loop,8:0.000} ms"));
foreach (var measurement in all.Where(m => args.Length == 0 || args.Contains(m.name))) Console.WriteLine(measurement.Run(loop));
return 0;

static double FixedLoop()
{
    var best = double.MaxValue;
    for (var round = 0; round < 50; round++)
    {
        var clock = Stopwatch.StartNew();
        var sum = 1f;
        for (var i = 1; i <= 250_000; i++) sum = sum * 0.999f + i % 7;
        if (sum > 0) best = Math.Min(best, clock.Elapsed.TotalMilliseconds);
    }
    return best;
}
