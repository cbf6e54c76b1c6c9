/*
 * Checks that preferences, the device id and the picture cache keep what they can when files are
 * missing, broken or blocked. The constructor restarts the engine, which also leaves the data
 * folder of the test before. The tests then bring about real disk errors, with folders that stand
 * where files should go and a link that cannot be read.
 */
using System.Security.Cryptography;

namespace EngineTests;

public class StorageTests
{
    public StorageTests() => Engine.Restart();

    [Fact]
    public void PreferencesOutlastTheGame()
    {
        using var folder = new FreshFolder();
        Storage.dataFolder = folder.path;
        Assert.Equal((7, 0.5f, "none"), (Preferences.GetInt("a", 7), Preferences.GetFloat("b", 0.5f), Preferences.GetText("c", "none")));
        Preferences.SetInt("a", -3);
        Preferences.SetFloat("b", float.NegativeInfinity);
        Preferences.SetText("c", "\"量\"\n");
        // A name holds one value of one kind: the text drives out the number, so GetInt falls back
        // to 0 below.
        Preferences.SetInt("d", 1);
        Preferences.SetText("d", "now a text");
        Preferences.SetInt("e", 1);
        Preferences.Delete("e");
        Engine.Restart();
        // The restart has turned to another data folder, so nothing is found until the old one is
        // set again. That setting must also drop what was read here.
        Assert.False(Preferences.Has("a"));
        Storage.dataFolder = folder.path;
        Assert.Equal((-3, float.NegativeInfinity, "\"量\"\n"),
            (Preferences.GetInt("a"), Preferences.GetFloat("b"), Preferences.GetText("c")));
        Assert.Equal((0, "now a text", false), (Preferences.GetInt("d"), Preferences.GetText("d"), Preferences.Has("e")));
    }

    [Fact]
    public void BrokenPreferencesStartAnew()
    {
        Storage.Write("preferences.json", "{ \"ints\": ");
        Assert.Equal(2, Preferences.GetInt("a", 2));
        Preferences.SetInt("a", 3);
        Assert.Equal(3, Preferences.GetInt("a", 2));
    }

    [Fact]
    public void PreferencesThatTheDiskDoesNotTakeLastUntilTheEnd()
    {
        // A folder of this name keeps the save from writing a file there. SetInt must not throw,
        // and the value stays in memory.
        Directory.CreateDirectory(Path.Combine(Storage.dataFolder, "preferences.json.new"));
        Preferences.SetInt("a", 3);
        Assert.Equal(3, Preferences.GetInt("a"));
    }

    [Fact]
    public void PreferencesThatCannotBeReadStartAnew()
    {
        MakeUnreadable("preferences.json");
        Assert.Equal(2, Preferences.GetInt("a", 2));
        Preferences.SetInt("a", 3);
        // The text can be read again, so the save has replaced the link instead of writing through
        // it.
        Assert.Contains("\"a\": 3", File.ReadAllText(Path.Combine(Storage.dataFolder, "preferences.json")));
    }

    [Fact]
    public void APictureThatTheCacheDoesNotTakeLeavesNoMoreThanOneFile()
    {
        // A fresh source for each run, so that no earlier picture lies in the cache under its
        // name.
        var source = Guid.NewGuid().ToByteArray();
        var folder = Directory.CreateDirectory(Path.Combine(Storage.cacheFolder, "pictures"));
        // Has to match the names the cache gives, 32 hex digits of the hash and the size, or the
        // folder blocks nothing.
        var name = $"{Convert.ToHexString(SHA256.HashData(source), 0, 16)}-1x1";
        // No file can take the place of a folder.
        var obstacle = folder.CreateSubdirectory(name);
        for (var i = 0; i < 2; i++) PictureCache.GetOrDraw(source, 1, 1, () => PictureSource.Blank(1, 1)).Dispose();
        // Counts files only, not the blocking folder. Two failed saves must share one leftover.
        // The cleaning comes before the check, so a failure leaves nothing behind.
        var left = folder.GetFiles($"{name}*");
        obstacle.Delete();
        foreach (var file in left) file.Delete();
        Assert.Single(left);
    }

    [Fact]
    public void TheDeviceKeepsItsId()
    {
        var id = Device.id;
        Assert.Equal(id, Device.id);
        Engine.Restart();
        Assert.NotEqual(id, Device.id);
    }

    [Fact]
    public void TheDeviceKeepsItsIdWhileOneCopyOfItCanBeRead()
    {
        var id = Device.id;
        MakeUnreadable("device-id");
        Assert.Equal(id, Device.id);
        MakeUnreadable("device-id.spare");
        // With both copies unreadable the id throws and names the file, rather than making a new
        // id. So the id is read from disk again at each call.
        Assert.Contains("device-id", Assert.ThrowsAny<IOException>(() => Device.id).Message);
    }

    /// <summary>
    /// The region decides between the two kinds of Chinese, with simplified where none is given. A
    /// locale such as C, which names no language, gives English.
    /// </summary>
    [Theory]
    [InlineData("en_GB.UTF-8", Language.English)]
    [InlineData("zh", Language.ChineseSimplified)]
    [InlineData("zh_CN.UTF-8", Language.ChineseSimplified)]
    [InlineData("zh-TW", Language.ChineseTraditional)]
    [InlineData("C.UTF-8", Language.English)]
    [InlineData("", Language.English)]
    public void LocalesNameLanguages(string locale, Language expected) => Assert.Equal(expected, Device.LanguageOf(locale));

    /// <summary>Gives a file of the data folder the same error as a bad sector.</summary>
    private static void MakeUnreadable(string name)
    {
        var path = Path.Combine(Storage.dataFolder, name);
        File.Delete(path);
        // On Linux this link opens, but reading from its start gives an I/O error. The old file
        // must go first, as a link cannot take an existing name.
        File.CreateSymbolicLink(path, "/proc/self/mem");
    }

    private sealed class FreshFolder : IDisposable
    {
        public string path { get; } = Directory.CreateTempSubdirectory("game-test-").FullName;
        public void Dispose() => Directory.Delete(path, recursive: true);
    }
}
