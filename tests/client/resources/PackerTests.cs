/*
 * Packs small sets of files into a temporary folder and looks at the index and the bundles that
 * result. Most of the tests give the day of packing themselves, so the versions can be foretold,
 * and pack again into the same folder, because the packer compares with the index that it finds
 * there. The last test does the same for the resources built into the game, and then loads one of
 * them.
 */
using Packer;

namespace ClientTests;

public sealed class PackerTests : IDisposable
{
    private readonly string target = Directory.CreateTempSubdirectory("packer").FullName;

    public PackerTests() => Engine.Restart();

    public void Dispose() => Directory.Delete(target, recursive: true);

    private Dictionary<string, IndexEntry> Pack(int day, params (string, string)[] files)
    {
        new UpdatePacker(Content.Written([("bundles.txt", "# Tables\ndata/info*.abb\nscenes.sb"), .. files]), target,
            new DateTime(2026, 1, day)).Run();
        return IndexEntry.ReadAll(File.ReadLines($"{target}/index.list")).ToDictionary(entry => entry.name);
    }

    private string[] FilesOf(IndexEntry entry)
    {
        var unpacked = $"{target}/unpacked";
        // Decompress refuses a target that exists, and a test calls this more than once.
        File.Delete(unpacked);
        GZipTool.Decompress($"{target}/{entry.remoteName}", unpacked);
        return [.. Bundle.OpenFile(unpacked)!.names];
    }

    [Fact]
    public void EachFolderGetsItsBundleAndOnlyChangedOnesANewVersion()
    {
        (string, string) ship = ("Data/Info/Ship.xml", "<a/>"), skill = ("Data/Info/Skill/Hit.xml", "<b/>"),
        other = ("Data/Other.xml", "<c/>");
        var first = Pack(1, ship, skill, other);
        // The pattern with the star gives each folder below data/info a bundle of its own.
        // Data/Other.xml fits no rule and is left out, while scenes.sb is listed without any file.
        Assert.Equal(["data/info.abb", "data/info/skill.abb", "scenes.sb"], first.Keys);
        Assert.Equal(["ship.xml"], FilesOf(first["data/info.abb"]));
        Assert.Equal(["hit.xml"], FilesOf(first["data/info/skill.abb"]));

        var second = Pack(2, ship, ("Data/Info/Skill/Hit.xml", "<new/>"), other);
        Assert.Equal(first["data/info.abb"], second["data/info.abb"]);
        Assert.Equal("20260102000000", second["data/info/skill.abb"].versionTime);
        Assert.False(File.Exists($"{target}/{first["data/info/skill.abb"].remoteName}"));
    }

    [Fact]
    public void ChangesAreNewerThanThoseThatWerePackedWhileTheClockWasAhead()
    {
        Pack(20, ("Data/Info/Ship.xml", "<a/>"));
        var next = Pack(2, ("Data/Info/Ship.xml", "<b/>"));
        // The clock says the 2nd, but the index is from the 20th, so the new version is that time
        // plus one second.
        Assert.Equal("20260120000001", next["data/info.abb"].versionTime);
        Assert.Equal("20260120000001", IndexEntry.TimeIn($"{target}/index.list"));
    }

    [Fact]
    public void ContentIsPackedAgainOnlyWhenItHasChanged()
    {
        var (content, resources) = (Directory.CreateDirectory($"{target}/content").FullName, $"{target}/data/{BuiltInResources.fileName}");
        var packer = new ContentPacker(content, $"{target}/data");
        File.WriteAllText($"{content}/Note.txt", "one");
        packer.Run();
        // The old date is a mark: a second run that wrote the file again would replace it.
        File.SetLastWriteTimeUtc(resources, DateTime.UnixEpoch);
        packer.Run();
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(resources));

        File.WriteAllText($"{content}/Note.txt", "other");
        packer.Run();
        Storage.packagedFolder = $"{target}/data";
        BuiltInResources.Open();
        Assert.Equal("other", KestResourceLoad.LoadText("Note"));
    }
}
