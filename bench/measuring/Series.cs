/*
 * Starts this same assembly once for each measurement, with the measurement's name as argument,
 * and reads the verdicts back out of what the child prints. `Run` gets output and exit code from
 * `RunAlone` and hands them to `Tell`, which sorts them into `held`, `misses` and `failures` for
 * the summary. Parent and child agree only on how a line of `Report` begins. The tasks don't touch
 * those three fields; `Tell` runs on the thread of `Run`, so they need no lock.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>Runs measurements each in a process of its own, so that none finds code or content that another has warmed.</summary>
internal sealed class Series(Measurement[] measurements)
{
    private readonly List<string> misses = [];
    private readonly List<string> failures = [];
    private int held;

    /// <summary>Fails only when something couldn't be measured: whether a time holds depends on the machine.</summary>
    internal int Run()
    {
        foreach (var measurement in measurements.Where(each => each.isTimed)) Tell(measurement, RunAlone(measurement));
        // `ToList` starts all the tasks at once; the lazy query alone would start each only when
        // the loop below had finished with the one before.
        var sideBySide = measurements.Where(each => !each.isTimed).Select(each => (each, Task.Run(() => RunAlone(each)))).ToList();
        foreach (var (measurement, run) in sideBySide) Tell(measurement, run.Result);
        Console.WriteLine($"{held} aims hold, {misses.Count} are missed");
        foreach (var line in misses.Concat(failures)) Console.WriteLine(line);
        return failures.Count == 0 ? 0 : 1;
    }

    private static (string output, int exitCode) RunAlone(Measurement measurement)
    {
        string[] command = ["dotnet", typeof(Series).Assembly.Location, measurement.name];
        if (measurement.lacksDisplay) command = ["xvfb-run", "-a", "-s", "-screen 0 540x960x24", .. command];
        using var process = Process.Start(new ProcessStartInfo(command[0], command[1..]) { RedirectStandardOutput = true })!;
        // Read before waiting: a child that fills the pipe blocks until somebody reads, and would
        // never exit.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (output, process.ExitCode);
    }

    private void Tell(Measurement measurement, (string output, int exitCode) run)
    {
        Console.WriteLine(run.output);
        var lines = run.output.Split('\n');
        held += lines.Count(line => line.StartsWith(Report.holds, StringComparison.Ordinal));
        foreach (var line in lines.Where(line => line.StartsWith(Report.missed, StringComparison.Ordinal)))
            misses.Add($"{line} [{measurement.name}]");
        if (run.exitCode != 0) failures.Add($"{measurement.name} couldn't be measured");
    }
}
