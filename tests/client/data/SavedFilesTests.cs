/*
 * Checks what the game keeps on disk: enciphered saves, XML records, keys, settings files and
 * preferences. Every test case works in a temporary folder of its own, which the constructor sets
 * as the data folder and Dispose deletes. Several tests look at the files directly, since size,
 * leading bytes and permissions do not show through the loading methods.
 */
using static Game.KestFile;

namespace ClientTests.Data;

public sealed class SavedFilesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("saved").FullName;

    public SavedFilesTests()
    {
        Engine.Restart();
        Storage.dataFolder = folder;
    }

    public class Record
    {
        public string Name = "";
    }

    /// <summary>
    /// xUnit calls this after each test case. The deletion is recursive because save slots create
    /// subfolders.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AnEncipheredFileReadsBackOnlyWithItsKey()
    {
        KestSavingFile.SetSaveSlot("7-abc");
        KestSavingFile.Save("ChapterDifficult", "j", "hard");
        // The four bytes of "hard" take up one full 16-byte block once enciphered.
        Assert.Equal(16, new FileInfo($"{folder}/7-abc/ChapterDifficult.jd").Length);
        Assert.Equal("hard", KestSavingFile.Load("ChapterDifficult", "j"));

        Assert.Null(KestSavingFile.Load("Other", "j"));
        // A missing file is an ordinary case and logs nothing. The log must be empty here, or the
        // Single below would count older entries.
        Assert.Empty(TestLog.TakeAll());
        // This overwrites the file with plain text, which the default way of loading cannot
        // decipher.
        KestSavingFile.Save("ChapterDifficult", "j", "hard", EncryptionMode.None);
        Assert.Null(KestSavingFile.Load("ChapterDifficult", "j"));
        Assert.Contains("ChapterDifficult.jd failed", Assert.Single(TestLog.TakeAll()));
    }

    [Theory]
    [InlineData("..")]
    [InlineData("a/b")]
    [InlineData("a\\b")]
    public void ASaveSlotIsOneFolder(string name)
    {
        Assert.Throws<ArgumentException>(() => KestSavingFile.SetSaveSlot(name));
        // A refused name leaves the save path as it was.
        Assert.Equal(folder, KestSavingFile.savePath);
    }

    [Fact]
    public void PlainCopiesComeAndGoWithTheirFile()
    {
        // With this flag an enciphered save also writes a readable User.xml next to it.
        KestPersistentFile.saveClearTextWhenUseEncryption = true;
        KestXmlFile.SaveData(new Record { Name = "Ann" }, "User");
        Assert.Equal("Ann", KestXmlFile.LoadData<Record>("User")!.Name);
        // GetString keeps the byte order mark, which File.ReadAllText would swallow.
        Assert.StartsWith("\uFEFF<?xml version=\"1.0\" encoding=\"utf-8\"?>",
            new System.Text.UTF8Encoding().GetString(File.ReadAllBytes($"{folder}/User.xml")));
        KestXmlFile.Delete("User");
        // Deleting has to remove both the enciphered file and its plain copy.
        Assert.Empty(Directory.GetFiles(folder, "User*"));

        KestPersistentFile.defaultMode = EncryptionMode.None;
        KestXmlFile.SaveData(new Record { Name = "Ben" }, "User");
        File.WriteAllText($"{folder}/Bad.xml", "<");
        var names = new Dictionary<string, string?>();
        KestXmlFile.LoadAllData<Record>("", (name, data) => names.Add(name, data?.Name));
        // LoadAllData reports the broken file with null data, whereas LoadAllDoc leaves it out.
        Assert.Equal(new() { ["User"] = "Ben", ["Bad"] = null }, names);
        Assert.Equal(["User"], KestXmlFile.LoadAllDoc("").Keys);
        TestLog.Expect("Bad.xml]Deserialize from file failed");
    }

    [Fact]
    public void KeysAreMadeOnceAndForTheirOwnerOnly()
    {
        // A second opening of the same folder must find the stored key; a new one would make
        // earlier saves unreadable.
        Assert.Equal(SaveKeys.current.fileKey, new SaveKeys(folder).fileKey);
        var first = DeploymentKeys.current;
        var again = DeploymentKeys.Open(folder);
        Assert.Equal((first.rsaPublicKey, first.mainKey), (again.rsaPublicKey, again.mainKey));
        // Unix file modes are not supported on Windows, so the check is skipped there.
        foreach (var path in Directory.GetFiles(folder))
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));

        File.WriteAllText($"{folder}/packed", "content");
        var sign = new KestSecurityRSA(DeploymentKeys.SigningKeyIn(folder), null).SignFile($"{folder}/packed");
        // The checker holds the public key alone, and one added character is enough to make the
        // signature fail.
        var checker = new KestSecurityRSA(null, first.rsaPublicKey);
        Assert.True(checker.VerifyFileSign($"{folder}/packed", sign));
        File.AppendAllText($"{folder}/packed", "!");
        Assert.False(checker.VerifyFileSign($"{folder}/packed", sign));
    }

    [Fact]
    public void ASettingsFileIsReadAndRewrittenByLine()
    {
        var path = $"{folder}/a.ini";
        File.WriteAllText(path, "# a=0\n[part]\n  a=1  \nurl = x=y\nquoted = \" b c \"\na = 2x");
        var file = new KestINIFile();
        file.Load(path);
        // The later line for a wins. "2x" is no number, so GetInt returns 5. A line is split at
        // its first equals sign, and quotes protect the outer spaces.
        Assert.Equal(("2x", 5, "x=y", " b c "), (file.Get("a"), file.GetInt("a", 5), file.Get("url"), file.Get("quoted")));
        Assert.Equal(3, file.configDict.Count);

        file.Set(path, new Dictionary<string, string> { ["a"] = "5", ["new"] = "1" });
        // Both lines for a are rewritten, other lines stay as they were, and a name the file lacks
        // is not added.
        Assert.Equal("# a=0\n[part]\na = 5\nurl = x=y\nquoted = \" b c \"\na = 5\n", File.ReadAllText(path));
    }

    [Fact]
    public void PreferencesAreStoredWhenTheyAreSet()
    {
        Assert.True(KestPerfBool.Create("flag", true));
        // The stored value outranks the default passed to Create, as the next line shows.
        KestPerfBool.Create("flag", true).Set(false);
        Assert.False(KestPerfBool.Create("flag", true));
        Preferences.SetInt("flag", 2);
        // A stored 2 does not count as true, although it is not zero.
        Assert.False(KestPerfBool.Create("flag", true));

        var role = KestPerfEnum<QXUnitPosition>.Create("role", QXUnitPosition.Tank);
        Assert.True(role == QXUnitPosition.Tank);
        role.value = QXUnitPosition.Loner;
        // The enum is stored as its number as soon as value is set.
        Assert.Equal(5, Preferences.GetInt("role"));
    }
}
