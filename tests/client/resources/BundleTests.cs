/*
 * Checks the bundle manager, and the resources and texts that build on it, with real archives in a
 * temporary folder. Write places a bundle and notes its line in the index list; Start writes that
 * list to disk and opens the manager, so bundles have to be written before it. The manager is a
 * single shared instance, which the constructor's Engine.Restart precedes in each test. Tests that
 * also need content of the game open it separately and then look at which version wins.
 */
using System.IO.Compression;

namespace ClientTests;

public sealed class BundleTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;
    /// <summary>
    /// The lines of the index file, which Write extends and Start saves.
    /// </summary>
    private readonly List<string> index = ["!!5"];

    public BundleTests()
    {
        Engine.Restart();
        // The folder is set before a test asks KestURConfig for a path.
        Storage.dataFolder = folder;
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Places a bundle as the updater does.</summary>
    private void Write(string name, string dependencies, params (string path, string text)[] files)
    {
        var path = Path.Combine(KestURConfig.updatableResourcePath, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var archive = ZipFile.Open(path, ZipArchiveMode.Create))
            foreach (var file in files)
            {
                using var writer = new StreamWriter(archive.CreateEntry(file.path).Open());
                writer.Write(file.text);
            }
        // An .abd bundle gets a list of its lowercase paths beside it, so its assets can be known
        // while the bundle is still closed.
        if (name.EndsWith(".abd")) File.WriteAllLines($"{path}.assets", files.Select(file => file.path.ToLowerInvariant()));
        // The last field names the bundles this one needs, separated by semicolons.
        index.Add($"{name}|1|1|1|hash|sign|9|{dependencies}");
    }

    private KestAssetBundleManager Start()
    {
        Directory.CreateDirectory(KestURConfig.updatableResourcePath);
        File.WriteAllLines(KestURConfig.updatableResourceIndexPath, index);
        var wait = KestAssetBundleManager.instance.InitAsync();
        Session.Until(() => wait.isDone || wait.isError, step: 0.02f);
        // A failed opening also reports isDone, so isError has to be checked as well.
        Assert.True(wait is { isDone: true, isError: false }, wait.messsage);
        return KestAssetBundleManager.instance;
    }

    [Fact]
    public void AssetsAreFoundByTheFoldersThatTheirBundlesStandFor()
    {
        // The names ui~hud.abb and ui/hud.x.abb both stand for the folder ui/hud. Both hold a
        // Main, and the one listed later is found.
        Write("ui~hud.abb", "", ("Icons/Star.txt", "star"), ("Main.txt", "old"));
        Write("ui/hud.x.abb", "", ("Main.txt", "new"));
        Write("cfg/dbx.abd", "", ("Main.lua", "lua"));
        var bundles = Start();

        Assert.Equal("star", bundles.LoadAssetSync<TextAsset>("UI/hud", "icons/STAR")!.text);
        Assert.Equal("star", bundles.LoadAssetSync<TextAsset>("ui/hud/icons/star")!.text);
        Assert.Equal("new", bundles.LoadAssetSync<TextAsset>("ui/hud", "main")!.text);
        // An asset of another type counts as not found, and so does one that lies only in a
        // subfolder, as the next line shows.
        Assert.Null(bundles.LoadAssetSync<AudioClip>("ui/hud", "main"));
        Assert.Null(bundles.LoadAssetSync<TextAsset>("ui", "main"));
        Assert.Equal(2, bundles.virBundleDirInfos["ui/hud"].assetBundles.Count);

        // The .abd bundle is known but closed until the first asset is loaded from it.
        Assert.Equal(KestAssetBundleInfo.State.NoLoad, bundles.bundleInfos["cfg/dbx.abd"].state);
        Assert.Equal("lua", bundles.LoadAssetSync<TextAsset>("cfg/dbx", "Main")!.text);
        Assert.Equal(KestAssetBundleInfo.State.Loaded, bundles.bundleInfos["cfg/dbx.abd"].state);

        var direct = new List<string>();
        bundles.LoadAllAssetSync<TextAsset>("ui/hud", (asset, _) => direct.Add(asset.name), exclusionSubdirAsset: true);
        // Icons/Star is left out as part of a subfolder. Both versions of Main are handed over,
        // although a search by name finds only the newer.
        Assert.Equal(["Main", "Main"], direct);
    }

    [Fact]
    public void ABundleClosesWithItsLastUserAndOnlyThenWhatItNeeds()
    {
        Write("base.abb", "", ("A.txt", "a"));
        // The bundle gone.abb does not exist. That is logged and does not keep the page from
        // opening.
        Write("page.abm", "base.abb;gone.abb", ("B.txt", "b"));
        var bundles = Start();
        var needed = bundles.bundleInfos["base.abb"];

        var page = bundles.LoadAssetBundleManualSync("Page")!;
        Assert.Same(page, bundles.LoadAssetBundleManualSync("page"));
        // The page counts both of its loads. The base bundle counts one for itself and one for the
        // page as a whole, however often that is loaded.
        Assert.Equal((2u, 2u), (page.refCount, needed.refCount));
        Assert.Contains(TestLog.TakeAll(), line => line.Contains("AssetBundleInfo not found gone.abb"));
        Assert.Null(bundles.LoadAssetBundleExtendSync("page"));

        bundles.UnloadAssetBundleManual(page);
        Assert.Equal((1u, 2u), (page.refCount, needed.refCount));
        bundles.UnloadAssetBundleManual(page);
        // This third release has no load to match. The count is unsigned, so going below 0 would
        // make it huge instead of leaving the page closed.
        bundles.UnloadAssetBundleManual(page);
        Assert.Equal((KestAssetBundleInfo.State.NoLoad, 0u), (page.state, page.refCount));
        // Only the page's share is given back, so the base bundle stays open.
        Assert.Equal((KestAssetBundleInfo.State.Loaded, 1u), (needed.state, needed.refCount));
    }

    [Fact]
    public void ADamagedBundleIsToldAndTheOthersWork()
    {
        Write("a.abb", "", ("A.txt", "a"));
        Write("b.abb", "", ("B.txt", "b"));
        // The archive is overwritten after Write, so the index still lists it and opening it
        // fails.
        File.WriteAllText(Path.Combine(KestURConfig.updatableResourcePath, "a.abb"), "damaged");
        var bundles = Start();
        TestLog.Expect("load fail: a.abb");
        Assert.Equal("b", bundles.LoadAssetSync<TextAsset>("b", "B")!.text);
        Assert.Null(bundles.GetABTest("a.abb"));
    }

    [Fact]
    public void WithoutAnIndexTheOpeningFailsAndCanBeTriedAgain()
    {
        var wait = KestAssetBundleManager.instance.InitAsync();
        // The failure is there at once, without a frame passing.
        Assert.Equal((true, true, "KestAssetBundleManager, index file not found"), (wait.isDone, wait.isError, wait.messsage));
        Assert.True(KestAssetBundleManager.instance.error);
        Write("a.abb", "", ("A.txt", "a"));
        // The same instance is opened again, and the earlier error must be gone.
        Assert.False(Start().error);
        TestLog.Expect("index file not found");
    }

    [Fact]
    public void UpdatedContentWinsAndTheRestComesFromTheGame()
    {
        Write("data/info.abb", "", ("Ship.xml", "<Ship/>"), ("Old/Ship.xml", "<Other/>"));
        // Panel comes only with the update and uses a Label that exists in both places.
        Write("gui.abb", "", ("Panel.template", "Panel\n    +Label use=GUI/Label"), ("Label.template", "Label tag=new"));
        BuiltInResources.Open(Content.Written(
            ("Data/Info/Ship.xml", "<Shipped/>"), ("Data/Info/Bullet.xml", "<Bullet/>"), ("Data/Info/Bad.xml", "<"),
            ("cfg/dbx/Main.lua", "main"), ("cfg/dbx/Main.64.lua", "code"), ("GUI/Label.template", "Label tag=shipped")));
        Start();
        var resources = KestResourceManager.Create_Updatable(null);
        Assert.Same(resources, KestResourceManager.instance);

        Assert.Equal("<Ship/>", resources.LoadText("Data/Info", "Ship"));
        Assert.Equal("<Bullet/>", resources.LoadText("Data/Info", "Bullet"));
        Assert.Null(resources.LoadText("Data/Info", "Gone"));
        var docs = resources.LoadAllXmlDoc("Data/Info");
        // The two sources are merged. Bad.xml cannot be parsed, so it is logged and left out.
        Assert.Equal(["Bullet", "Ship"], docs.Keys.Order());
        // The root element tells the three files named Ship apart: neither the game's Shipped nor
        // Other from the subfolder may win.
        Assert.Equal("Ship", docs["Ship"].DocumentElement!.Name);

        Assert.Equal("main"u8, resources.LoadLua("cfg/dbx", "Main")!);
        // In this mode the name gets the suffix .64, so Main.64.lua is read; the logged None.64
        // shows the same.
        KestURConfig.luaBitCodeMode = 2;
        Assert.Equal("code"u8, resources.LoadLua("cfg/dbx", "Main")!);
        Assert.Null(resources.LoadLua("cfg/dbx", "None"));
        TestLog.Expect("Data/Info/Bad", "loadLua fail: None.64");

        // A template finds the updated version of what it uses.
        Assert.Equal("new", resources.LoadAsset_SceneObject("GUI", "Panel")!.Find("+Label")!.tag);
    }

    [Fact]
    public void UpdatedTextsReplaceThoseOfTheGame()
    {
        // The update holds only one of the two UI texts, so the other has to survive from the
        // game.
        Write("data/lang/en.abm", "", ("UI.xml", "<Lang><T><a>new</a></T></Lang>"), ("BadWord.txt", "newbad"));
        Content.Open(
            ("Data/Lang/List.txt", "English,English,en,en,En,System\nChineseSimplified,Chinese,cn,cn,Cn,System"),
            ("Data/Lang/en/BadWord.txt", "oldbad"),
            ("Data/Lang/en/UI.xml", "<Lang><T><a>old</a><b>stays</b></T></Lang>"));
        Start();
        KestResourceManager.Create_Updatable(null);
        KestLocalization.InitEnv();
        // The game's texts are loaded first, and those of the bundle are then laid over them.
        KestLocalization.LoadFromResources();
        var bundle = KestLocalization.LoadFromURAssetBundle();
        Assert.NotNull(bundle);
        Assert.Equal(("new", "stays", true),
            (KestLocalization.GetUI("T", "a"), KestLocalization.GetUI("T", "b"), KestLocalization.initializeAndNoError));
        // Check returns false for a text with a bad word. Both must be caught, so the two lists
        // add up, unlike the UI texts.
        Assert.False(KestLocalization.badWordMask.Check("a newbad") || KestLocalization.badWordMask.Check("an oldbad"));

        KestLocalization.InitEnv("ChineseSimplified");
        Assert.Null(KestLocalization.LoadFromURAssetBundle());
        // A language without a bundle is still initialized, but not free of errors.
        Assert.Equal((true, false), (KestLocalization.initialize, KestLocalization.initializeAndNoError));
        TestLog.Expect("no lang assetBundle found");
    }
}
