/*
 * Damages, deletes or locks the files of a database and checks what is still there when it is
 * opened again. Most tests follow the same path: fill a database and close it, spoil server.db or
 * its copy server.db.spare byte by byte, then open it anew, since opening is when the repair gets
 * its chance. Create and Read open and close a database of their own for this reason. The acts
 * table serves where only the number of surviving rows matters.
 */
using System.Runtime.Versioning;
using System.Text;
using Server;

namespace ClientTests;

public sealed class DatabaseTests : IDisposable
{
    /// <summary>
    /// A new folder for each case, as xUnit creates the class anew each time; Dispose removes it
    /// with all that the databases have left there.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("database-").FullName;

    private string file => $"{folder}/server.db";

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Three acts are written, one before the second opening and two after it. Losing the
    /// write-ahead log leaves two of them; losing the main file leaves only the one that the copy
    /// took over at the opening.
    /// </summary>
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
            // Copied while the database is open, which gives the files as a killed process would
            // leave them. Closing it first would let SQLite tidy up its log, and there would be
            // nothing to lose.
            foreach (var path in Directory.GetFiles(home)) File.Copy(path, $"{wreck}/{Path.GetFileName(path)}");
        }
        // The file is either missing or present with 5000 zero bytes, as the two can fail in
        // different ways when opened.
        if (isGone) File.Delete($"{wreck}/{file}");
        else File.WriteAllBytes($"{wreck}/{file}", new byte[5000]);

        using var third = new Database(wreck);
        Assert.Equal(left, third.Query("SELECT text FROM acts", row => row.GetString(0)).Count);
    }

    /// <summary>
    /// With an interval of zero the copy is due for renewal at once. It holds the first act but not
    /// that of the transaction, so one row is expected.
    /// </summary>
    [Fact]
    public void AFileThatIsDestroyedAfterWeeksCostsTheTimeSinceTheLastRenewalOfTheCopy()
    {
        var (home, wreck) = ($"{folder}/home", Directory.CreateDirectory($"{folder}/wreck").FullName);
        using (var first = new Database(home) { copyInterval = TimeSpan.Zero })
        {
            first.Execute("CREATE TABLE acts (text TEXT)");
            Act(first);
            first.Transaction(() => Act(first));
            // Only the copy is taken along, so whatever the second database finds must come from
            // it.
            File.Copy($"{home}/server.db.spare", $"{wreck}/server.db.spare");
        }
        using var second = new Database(wreck);
        Assert.Single(second.Query("SELECT text FROM acts", row => row.GetString(0)));
    }

    /// <summary>
    /// Here the database is closed in the regular way after its file has gone, and all three acts
    /// have to return, those since the last opening included.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFileThatIsDeletedOrEmptiedWhileItIsOpenComesBackFromTheCopy(bool isEmptied)
    {
        using (var first = new Database(folder))
        {
            first.Execute("CREATE TABLE acts (text TEXT)");
            Act(first);
        }
        using (var second = new Database(folder))
        {
            Act(second);
            second.Transaction(() => Act(second));
            if (isEmptied) File.WriteAllBytes(file, []);
            else File.Delete(file);
        }

        using var third = new Database(folder);
        Assert.Equal(3, third.Query("SELECT text FROM acts", row => row.GetString(0)).Count);
    }

    /// <summary>
    /// The first case breaks the JSON; the second leaves it readable but renames a field, so
    /// reading without an error is not proof enough of a sound role.
    /// </summary>
    [Theory]
    [InlineData("\"playerBase\":", "\"playerBase\";")]
    [InlineData("\"playerBase\"", "\"playerCase\"")]
    public void ADamagedRoleComesBackFromTheCopyWhereThatIsSound(string letters, string damaged)
    {
        var (lucky, unlucky) = (Create("Lucky"), Create("Unlucky"));
        Replace(file, letters, damaged);
        // Spoils the copy too, but for one role only: Lucky can come back from it, while Unlucky
        // has no sound version anywhere.
        Replace($"{file}.spare", "\"Unlucky\"", "\"Unlocky\"");
        Assert.Equal((lucky.data.ToString(), false), (Read(lucky), Read(unlucky) == unlucky.data.ToString()));

        // Now the damage is written through SQL, so the file itself is in order and only the
        // content of the rows is broken.
        using (var database = new Database(folder)) database.Execute("UPDATE roles SET data = '{'");
        Assert.Equal(lucky.data.ToString(), Read(lucky));
    }

    [Fact]
    public void ADamagedPasswordComesBackFromTheCopy()
    {
        Create("Ann");
        Account account;
        using (var database = new Database(folder))
        {
            var accounts = new Accounts(database);
            account = accounts.Save(accounts.CreateGuest() with { email = "ann@example.com", passwordHash = PasswordHash.Of("secret") });
        }
        // Twelve characters replace twelve, so the file keeps its length and layout and only the
        // hash is damaged.
        Replace(file, account.passwordHash![..12], "21000x:00000");

        using var again = new Database(folder);
        Assert.Equal(account, new Accounts(again).Find(account.gid));
    }

    /// <summary>
    /// The damage hits the definitions stored in the file: two columns, and a reference to OLD as
    /// triggers use it. Saving a new name and then finding it shows that both writing and searching
    /// work again.
    /// </summary>
    [Theory]
    [InlineData("nickName TEXT", "nickNamd TEXT")]
    [InlineData("value INTEGER", "valud INTEGER")]
    [InlineData("id = OLD.id", "id = OLD.ie")]
    public void ADamagedNameOfAColumnLocksNobodyOut(string letters, string damaged)
    {
        var role = Create("Ann");
        Replace(file, letters, damaged);
        using var database = new Database(folder);
        var roles = new Roles(database);
        role.data.Set("nickName", "Anna");
        roles.Save(role);
        Assert.True(roles.IsNameTaken("Anna"));
    }

    /// <summary>
    /// The limit keeps SQLite from adding pages, so the long text cannot be stored, as on a full
    /// disk. The answer has to blame the service, and the transaction must leave no row behind.
    /// </summary>
    [Fact]
    public void WhatADiskDoesNotTakeIsNoMistakeOfTheGame()
    {
        using var database = new Database(folder);
        database.Execute("CREATE TABLE acts (text TEXT)");
        database.Execute("PRAGMA max_page_count = 1");
        var answer = Answers.Of("act", () => database.Transaction(() => new Json { { "done", Act(database, new string('a', 100_000)) } }));
        Assert.Equal(RspCode.ServiceNotWork, answer.Int("rspCode"));
        Assert.False(database.Exists("SELECT 1 FROM acts"));
    }

    /// <summary>
    /// The key occurs more than once in the file, and damage to either the first or the last place
    /// must not hide the role.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARoleIsFoundAgainAfterItsKeyWasDamagedInTheTableOrItsIndex(bool isFirst)
    {
        var role = Create("Ann");
        var bytes = File.ReadAllBytes(file);
        var key = Encoding.Latin1.GetBytes(role.id);
        // Flips the lowest bit of the key's first byte, so that an a, for example, becomes a
        // different character. Latin-1 has one byte for each character, so the position found is
        // that in the file.
        bytes[isFirst ? bytes.AsSpan().IndexOf(key) : bytes.AsSpan().LastIndexOf(key)] ^= 1;
        File.WriteAllBytes(file, bytes);
        Assert.Equal(role.data.ToString(), Read(role));
    }

    /// <summary>
    /// Files that others may read are restricted again by opening the database. They are listed
    /// while it is open, so those that exist only then are checked as well.
    /// </summary>
    [Fact]
    [UnsupportedOSPlatform("windows")]
    public void OtherUsersOfTheMachineCannotReadItsFiles()
    {
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Create("Ann");
        foreach (var path in Directory.GetFiles(folder)) File.SetUnixFileMode(path, own | UnixFileMode.OtherRead);
        using var database = new Database(folder);
        Assert.All(Directory.GetFiles(folder), path => Assert.Equal(own, File.GetUnixFileMode(path)));
    }

    /// <summary>The link leads to a file that can't be read at its start, and whose mode nobody may change, as if it were root's.</summary>
    [Theory]
    [InlineData("server.db")]
    [InlineData("server.db.spare")]
    [UnsupportedOSPlatform("windows")]
    public void AFileThatCannotBeReadDoesNotKeepTheServerFromStarting(string name)
    {
        var role = Create("Ann");
        File.Delete($"{folder}/{name}");
        File.CreateSymbolicLink($"{folder}/{name}", "/proc/self/mem");
        Assert.Equal(role.data.ToString(), Read(role));
        // With the main file gone the second reading can rely only on the copy, so the first one
        // must have left a readable copy behind.
        File.Delete(file);
        Assert.Equal(role.data.ToString(), Read(role));
    }

    /// <summary>
    /// Accounts and MatchRecords are created only for what they do to the database. It is closed
    /// before the role is returned, so a test can then change the bytes of the file.
    /// </summary>
    private Role Create(string name)
    {
        using var database = new Database(folder);
        _ = new Accounts(database);
        _ = new MatchRecords(database);
        var data = Roles.NewData();
        data.Set("nickName", name);
        return new Roles(database).Create("", data);
    }

    /// <summary>
    /// Opens the database anew each time, so each call goes through the checks at the start; a role
    /// that cannot be found ends the test here.
    /// </summary>
    private string Read(Role role)
    {
        using var database = new Database(folder);
        return new Roles(database).Find(role.id)!.data.ToString();
    }

    /// <summary>
    /// Latin-1 turns each byte into one character and back, so all other bytes stay as they were.
    /// The texts have to be equally long, or everything behind them would shift. The check for the
    /// letters keeps a test from passing without any damage done.
    /// </summary>
    private static void Replace(string file, string letters, string others)
    {
        var content = Encoding.Latin1.GetString(File.ReadAllBytes(file));
        Assert.Contains(letters, content);
        File.WriteAllBytes(file, Encoding.Latin1.GetBytes(content.Replace(letters, others)));
    }

    /// <summary>
    /// Returns the result of Execute, so that a transaction can put it into its answer.
    /// </summary>
    private static int Act(Database database, string text = "an act") => database.Execute("INSERT INTO acts VALUES ($1)", text);
}
