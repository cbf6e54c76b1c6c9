/*
 * Runs the updater against a local server, with the game's own data, the server's data and the
 * player's data in three folders under one temporary root. The constructor packs the same content
 * for game and server; a test then packs newer, older or damaged data, runs the update frame by
 * frame, and looks at the script in use, at the paths the server was asked for and at the sizes
 * the player had to confirm. Content differs mostly in the text of one script, which tells where
 * the data in use came from.
 */
using Packer;

namespace ClientTests;

public sealed class UpdaterTests : IDisposable
{
    private static readonly DateTime day = new(2026, 1, 1);

    private readonly string root = Directory.CreateTempSubdirectory("update").FullName;
    private readonly ResourceServer server;
    /// <summary>
    /// The sizes that the updater asked the player about; it stays empty as long as there is
    /// nothing to download.
    /// </summary>
    private readonly List<long> confirmed = [];
    private bool agrees = true;

    public UpdaterTests()
    {
        Engine.Restart();
        Storage.dataFolder = $"{root}/data";
        Storage.packagedFolder = $"{root}/game";
        KestURConfig.SetTargetPlatfrom("Android");
        server = new ResourceServer($"{root}/server");
        // Game and server begin with the same content of the same day, so an update has nothing to
        // fetch until a test packs again.
        Pack("game/Android/URData", 0, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "one"));
        Pack("server/android", 0, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "one"));
    }

    public void Dispose()
    {
        // The server reads from the root folder, so it is closed before the folder goes.
        server.Dispose();
        Directory.Delete(root, recursive: true);
    }

    /// <summary>Packs content as it is on a certain day.</summary>
    private void Pack(string target, int days, params (string, string)[] files) =>
        new UpdatePacker(Content.Written([("bundles.txt", "data/info.abb\ncfg/dbx.abd\n"), .. files]), $"{root}/{target}",
            day.AddDays(days)).Run();

    /// <summary>
    /// Only starts an update; the caller has to run the frames. The question about the download is
    /// answered at once from the field, and the empty sequence means that there is no dialog to
    /// wait for.
    /// </summary>
    private KestURFileUpdateWait Begin() =>
        KestURFileUpdater.instance.InitAsync(server.url.TrimEnd('/'), server.url, 2, (size, updater) =>
        {
            updater.SetDownloadConfirmResult(agrees);
            confirmed.Add(size);
            return Enumerable.Empty<Wait>().GetEnumerator();
        });

    /// <summary>Runs an update to its end; each frame lasts a second, so that waits are short.</summary>
    private KestURFileUpdateWait Run()
    {
        var wait = Begin();
        // An error ends the loop as well, so that a failed update is returned to the test rather
        // than waited for.
        Session.Until(() => wait.isDone || wait.isError, step: 1);
        return wait;
    }

    private void RunWell()
    {
        var wait = Run();
        Assert.True(wait is { isDone: true, isError: false }, wait.messsage);
    }

    /// <summary>
    /// Reads from the folder that updates write to, not from the game's package, so it shows what
    /// an update has really put in place.
    /// </summary>
    private string ScriptInUse()
    {
        var bundle = Bundle.OpenFile($"{KestURConfig.updatableResourcePath}/cfg/dbx.abd")!;
        var text = bundle.Load<TextAsset>("main")!.text;
        bundle.Close();
        return text;
    }

    [Fact]
    public void TheFirstStartTakesWhatCameWithTheGameAndLaterOnesWhatIsNew()
    {
        RunWell();
        Assert.Equal("one", ScriptInUse());
        Assert.Equal(["main.lua"], File.ReadAllLines($"{KestURConfig.updatableResourcePath}/cfg/dbx.abd.assets"));
        // The data came from the game's package; the server was asked for nothing but its index,
        // as both have the same version.
        Assert.Equal(["/android/index.list"], server.asked);

        RunWell();
        Assert.Empty(confirmed);

        // No index lists this file, so the next update that changes something has to clear it
        // away.
        var leftOver = $"{KestURConfig.updatableResourcePath}/old/gone.abb.md5";
        Directory.CreateDirectory(Path.GetDirectoryName(leftOver)!);
        File.WriteAllText(leftOver, "");
        Pack("server/android", 1, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "two"));
        RunWell();
        Assert.Equal("two", ScriptInUse());
        Assert.Equal("20260102000000", KestURFileUpdater.instance.urdataTime);
        Assert.Equal("/android/cfg/dbx.abd.za.20260102000000", server.asked[^1]);
        // Just the script's bundle is new, so the player is asked once, and for its packed size.
        // The path asked for begins with a slash and fits right behind the server's folder.
        Assert.Equal(new FileInfo($"{root}/server{server.asked[^1]}").Length, Assert.Single(confirmed));
        Assert.False(File.Exists(leftOver));
    }

    [Fact]
    public void AFileWithAWrongSignatureIsNeverUsedAndFetchedAgainNextTime()
    {
        Pack("server/android", 1, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "two"));
        var file = $"{root}/server/android/cfg/dbx.abd.za.20260102000000";
        var good = File.ReadAllBytes(file);
        // The replacement is a proper gzip file, so unpacking succeeds and it is the check of the
        // signature that has to refuse it.
        GZipTool.Compress(new MemoryStream("evil"u8.ToArray()), File.Create(file), isStreamOwner: true);

        var wait = Run();
        Assert.Equal((true, KestURFileUpdateWait.ErrorType_Download, "cfg/dbx.abd.za.20260102000000"),
            (wait.isError, wait.errorType, wait.errorFile));
        // Neither the bad file nor the older one of the game may stand in its place.
        Assert.False(File.Exists($"{KestURConfig.updatableResourcePath}/cfg/dbx.abd"));

        // The version is unchanged, so the file is fetched again only if the failed run did not
        // note it as present.
        File.WriteAllBytes(file, good);
        RunWell();
        Assert.Equal("two", ScriptInUse());
        TestLog.Expect("The signature of cfg/dbx.abd is wrong", "damaged or not signed");
    }

    [Fact]
    public void BrokenDownloadsAndAStopInTheMiddleAreMadeGood()
    {
        RunWell();
        Pack("server/android", 1, ("Data/Info/Ship.xml", "<Big/>"), ("cfg/dbx/Main.lua", "two"));
        // Three answers break off, and the downloads have to get past them within the two runs
        // below.
        server.breaks = 3;
        var wait = Begin();
        while (wait.state != KestURFileUpdateWait.State.Download) Engine.Frame(1);
        Engine.Frame(1);
        // Destroying the updater's object one frame into the download stands for a game that is
        // closed at that moment.
        EngineObject.DestroyNow(KestURFileUpdater.instance.sceneObject);

        RunWell();
        Assert.Equal("two", ScriptInUse());
        // The stopped run asked once, and the next one asked again for what was still missing.
        Assert.Equal(2, confirmed.Count);
    }

    [Fact]
    public void AFirstStartThatStopsInAnyFrameIsCompletedByTheNext()
    {
        Pack("server/android", 1, ("Data/Info/Ship.xml", "<Big/>"), ("cfg/dbx/Main.lua", "two"));
        // Round n stops after n frames, so the stop moves through the whole update one frame at a
        // time. The loop ends with the round in which the update was done before its stop.
        for (var (frames, wait) = (1, new KestURFileUpdateWait()); !wait.isDone; frames++)
        {
            wait = Begin();
            for (var i = 0; i < frames; i++)
            {
                Engine.Frame(1);
                // Lets the file work in the background move on, so that few rounds reach the end.
                Thread.Sleep(10);
            }
            Assert.False(wait.isError, wait.messsage);
            EngineObject.DestroyNow(KestURFileUpdater.instance.sceneObject);
            RunWell();
            Assert.Equal("two", ScriptInUse());
            // Without this folder the next round is a first start again.
            Directory.Delete(KestURConfig.updatableResourcePath, recursive: true);
        }
    }

    [Fact]
    public void ADownloadThatKeepsBreakingIsGivenUpAndLeavesNothing()
    {
        Pack("server/android", 1, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "two"));
        // Far more breaks than there are tries, so no data file ever arrives whole.
        server.breaks = int.MaxValue;
        var wait = Run();
        Assert.Equal((true, true, KestURFileUpdateWait.ErrorType_Download), (wait.isDone, wait.isError, wait.errorType));
        Assert.Equal("cfg/dbx.abd.za.20260102000000", wait.errorFile);
        // The folder itself is there, but it holds neither half a download nor the game's older
        // file.
        Assert.Empty(Directory.GetFiles($"{KestURConfig.updatableResourcePath}/cfg"));
        TestLog.Expect("Download Fail");
    }

    [Fact]
    public void APlayerWhoDeclinesDownloadsNothing()
    {
        Pack("server/android", 1, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "two"));
        agrees = false;
        // Declining is no error: the run ends well, and the server has seen a request for the
        // index alone.
        RunWell();
        Assert.Equal(["/android/index.list"], server.asked);
    }

    [Fact]
    public void TheGameRunsTheScriptThatWasDownloaded()
    {
        Pack("server/android", 1, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "function Version() return 2 end"));
        // The built-in script answers 1 and the downloaded one 2, so the number at the end tells
        // which of them ran.
        BuiltInResources.Open(Content.Written(("cfg/dbx/Main.lua", "function Version() return 1 end")));
        RunWell();
        var bundles = KestAssetBundleManager.instance.InitAsync();
        while (!bundles.isDone) Engine.Frame(1);
        // The order matters: the update brings the files, the bundles are opened from them, and
        // only then can the script be loaded through the resource manager.
        KestResourceManager.Create_Updatable(null);
        _ = new LuaBinder();
        KestLuaClient.Create().Init(enableBitCode: false);
        Assert.Equal(2, KestLuaClient.Invoke<int>("Version"));
    }

    [Fact]
    public void AnIndexThatWasLostInACrashIsMadeAnew()
    {
        RunWell();
        // An empty index with the data files still beside it; the run has to restore the time of
        // the version as well as the script.
        File.WriteAllText(KestURConfig.updatableResourceIndexPath, "");
        RunWell();
        Assert.Equal(("one", "20260101000000"), (ScriptInUse(), KestURFileUpdater.instance.urdataTime));
    }

    [Theory]
    [InlineData("index.list")]
    [InlineData("cfg/dbx.abd")]
    [InlineData("cfg/dbx.abd.md5")]
    public void AFileThatCannotBeReadIsMadeAnew(string name)
    {
        RunWell();
        // The link exists but fails on reading, which takes another path than a file that is
        // missing.
        var file = $"{KestURConfig.updatableResourcePath}/{name}";
        File.Delete(file);
        // Gives the same error as a bad sector.
        File.CreateSymbolicLink(file, "/proc/self/mem");
        RunWell();
        Assert.Equal(("one", "20260101000000"), (ScriptInUse(), KestURFileUpdater.instance.urdataTime));
    }

    [Fact]
    public void AServerThatIsDownEndsTheRunAfterManyTries()
    {
        // The listener is closed before the first request, so even the index cannot be had.
        // Dispose closes it once more, which does no harm.
        server.Dispose();
        var wait = Run();
        Assert.Equal((true, true, KestURFileUpdateWait.ErrorType_File, "index"),
            (wait.isDone, wait.isError, wait.errorType, wait.errorFile));
        // In spite of the error the updater counts as initialized, and the game can go on with the
        // data it came with.
        Assert.True(KestURFileUpdater.instance.initialize);
        Assert.Equal("one", ScriptInUse());
        TestLog.Expect("Download file index fail");
    }

    /// <summary>
    /// One path climbs out of the folder, one starts at the root of the disk, and one line has too
    /// few fields.
    /// </summary>
    [Theory]
    [InlineData("../../evil.abb|1|1|1|h|s|1|")]
    [InlineData("/tmp/evil.abb|1|1|1|h|s|1|")]
    [InlineData("evil.abb|1|1")]
    public void AnIndexThatCantBeFollowedEndsTheRunAndIsNotKept(string line)
    {
        var index = $"{root}/server/android/index.list";
        var good = File.ReadAllText(index);
        // The time in the first line is later than that of the player's data, so the index is not
        // passed over as old and its lines have to be looked at.
        File.WriteAllText(index, $"!!99990101000000\n{line}\n");
        var wait = Run();
        Assert.Equal((true, KestURFileUpdateWait.ErrorType_File), (wait.isError, wait.errorType));
        Assert.Contains("evil.abb", wait.messsage);
        // The index that was kept came with the game, and equals the server's good one because
        // both were packed from the same content on the same day.
        Assert.Equal(good, File.ReadAllText(KestURConfig.updatableResourceIndexPath));
        TestLog.Expect("evil.abb");
    }

    [Fact]
    public void NewerDataOnThisSideIsKeptWhileItIsSoundAndElseMadeAnew()
    {
        RunWell();
        // Packing over newer data would go on from its time.
        Directory.Delete($"{root}/server/android", recursive: true);
        Pack("server/android", -1, ("Data/Info/Ship.xml", "<Old/>"), ("cfg/dbx/Main.lua", "old"));
        RunWell();
        // The server now has "old" from the day before. Here and after both kinds of damage below,
        // "one" can only stem from the player's folder or from the game.
        Assert.Equal("one", ScriptInUse());
        File.WriteAllText($"{KestURConfig.updatableResourcePath}/cfg/dbx.abd", "damaged");
        RunWell();
        File.AppendAllText(KestURConfig.updatableResourceIndexPath, "damaged");
        RunWell();
        Assert.Equal("one", ScriptInUse());

        // A new version of the game brings newer data than the folder has.
        Pack("game/Android/URData", 5, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "five"));
        RunWell();
        Assert.Equal("five", ScriptInUse());
    }

    [Fact]
    public void WhoPacksHisOwnGameWithTheKeysOfAServerTakesItsContentAndThenPlaysAloneToo()
    {
        _ = DeploymentKeys.current;
        // What is packed after the key is gone is five days newer than the server's content, and
        // yet the server's is the one in use afterwards.
        File.Delete($"{DeploymentKeys.folder}/signing.key");
        Pack("game/Android/URData", 5, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "own"));
        RunWell();
        Assert.Equal("one", ScriptInUse());

        Directory.Delete($"{root}/server/android", recursive: true);
        // Now both sides offer "own", and the content that was taken from the server earlier stays
        // in use.
        Directory.Move($"{root}/game/Android/URData", $"{root}/server/android");
        Pack("game/Android/URData", 6, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "own"));
        RunWell();
        Assert.Equal("one", ScriptInUse());
        TestLog.Expect("is wrong");
    }

    [Fact]
    public void TestersGetTheirIndexWhereThereIsOne()
    {
        KestURFileUpdater.instance.SetTest(true);
        RunWell();
        // The testers' folder is asked first. It does not exist yet, so the server answers 404 and
        // the usual index is taken.
        Assert.Equal(["/android-test/index.list", "/android/index.list"], server.asked);
        Pack("server/android-test", 2, ("Data/Info/Ship.xml", "<Ship/>"), ("cfg/dbx/Main.lua", "test"));
        RunWell();
        Assert.Equal("test", ScriptInUse());
    }
}
