using Server;

namespace ClientTests;

public sealed class DatabaseTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("database-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("server.db-wal", false, 2)]
    [InlineData("server.db-wal", true, 2)]
    [InlineData("server.db", false, 1)]
    [InlineData("server.db", true, 1)]
    public void AFileThatIsDestroyedAfterAKillCostsTheLastMomentsOrWhatCameSinceTheStart(string file, bool isGone, int left)
    {
        var (home, wreck) = ($"{folder}/home", Directory.CreateDirectory($"{folder}/wreck").FullName);
        using (var first = new Database(home))
        {
            first.Execute("CREATE TABLE acts (text TEXT)");
            Act(first);
        }
        using (var second = new Database(home))
        {
            Act(second);
            second.Transaction(() => Act(second));
            foreach (var path in Directory.GetFiles(home)) File.Copy(path, $"{wreck}/{Path.GetFileName(path)}");
        }
        if (isGone) File.Delete($"{wreck}/{file}");
        else File.WriteAllBytes($"{wreck}/{file}", new byte[5000]);

        using var third = new Database(wreck);
        Assert.Equal(left, third.Query("SELECT text FROM acts", row => row.GetString(0)).Count);
    }

    private static int Act(Database database) => database.Execute("INSERT INTO acts VALUES ($1)", "an act");
}
