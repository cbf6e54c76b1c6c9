/*
 * Chooses and runs measurements from the command line and returns the exit code: 1 for refused
 * arguments, otherwise 0 or what Series returns. A first word of career takes a path and options
 * of its own; otherwise all words must be names of measurements, which is checked before any of
 * them runs.
 */
using Bench;

// dotnet run -c Release --project bench -- [NAME…] prints each figure beside its aim; docs/speed.md says what they mean.
Measurement[] all =
[
    new Sprites(), new Objects(), new Shots(), new UIPage(), new ScriptsCallHost(), new HostCallsScripts(),
    new Crowd(), new Gunfight(), new LaneBattle(), new DrawnBattle(), new Loud(),
    new PagedGrid(), new LongList(), new LobbyPages(), new ServerTrips(),
    new Duels(), new Weapons(),
    new CareerAims(CareerStyle.Eager, seed: 1), new CareerAims(CareerStyle.Eager, seed: 2), new CareerAims(CareerStyle.Eager, seed: 3),
    new CareerAims(CareerStyle.Thrifty), new CareerAims(CareerStyle.Stubborn), new CareerAims(CareerStyle.Idle),
];

Memory.KeepNativeHeapsSmall();
if (args is ["career", .. var words])
{
    if (CareerOptions.Parse(words) is not { } options) return Refuse($"Usage: {CareerOptions.usage}");
    new Career(options).Run(Measurement.content);
    return 0;
}

var names = all.Select(measurement => measurement.name).ToArray();
if (args.Except(names).FirstOrDefault() is { } unknown)
    return Refuse($"There is no measurement {unknown}, only {string.Join(", ", names)}");
// Without arguments all are chosen; the order is that of the list above, whatever the order of the
// names given.
Measurement[] chosen = [.. all.Where(measurement => args.Length == 0 || args.Contains(measurement.name))];
// Only a single measurement that doesn't lack a display runs directly; any other choice goes to
// Series.
if (chosen is not [{ lacksDisplay: false } single]) return new Series(chosen).Run();
single.Run();
return 0;

static int Refuse(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}
