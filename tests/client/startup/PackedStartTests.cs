/*
 * Starts the game from packed content in a temporary folder and damages, removes or updates files
 * between starts. The constructor packs the content for each case, and Dispose removes the whole
 * folder. Below the root, packaged stands for the installed game, data for the player's files, and
 * keys for the folder used when content is packed. A test changes files, starts or resets the
 * game, answers its dialogs and checks what was kept or mended.
 */
using System.IO.Compression;
using System.Text.RegularExpressions;
using Packer;

namespace ClientTests;

/// <summary>The start as the shipped game makes it: with packed content, the updater and a server of its own.</summary>
public sealed partial class PackedStartTests : IDisposable
{
    private const string guest = "FirstLoadingUserSignPanel/Guest";

    private readonly string root = Directory.CreateTempSubdirectory("start-").FullName;

    public PackedStartTests()
    {
        Engine.Restart();
        // Keys come before packing; Publish returns to this same folder when it packs an update.
        DeploymentKeys.Use($"{root}/keys");
        new ContentPacker(Content.folder, packaged).Run();
    }

    private string packaged => $"{root}/packaged";
    private string data => $"{root}/data";

    public void Dispose()
    {
        // The game has worked with files below the root, so it is restarted before they are
        // deleted.
        Engine.Restart();
        Directory.Delete(root, recursive: true);
    }

    [Fact]
    public void ANewPlayerNeedsThreeClicksAndComesBackWithOneAlthoughAFileWasDamaged()
    {
        FirstScene.StartPacked(packaged, data, isNew: true);
        FirstScene.Click("Asking/Agree");
        FirstScene.Click(guest);
        FirstScene.Play();
        Assert.Equal(QXLobbyMain.battleScene, Scenes.active.name);
        var role = DataUser.instance!.id;

        Engine.Restart();
        var bundle = $"{data}/URData/data/config.abb";
        var sound = File.ReadAllBytes(bundle);
        // Cuts the bundle to its first 100 bytes; the whole content stays in memory to compare
        // with the mended file.
        File.WriteAllBytes(bundle, sound[..100]);
        FirstScene.StartPacked(packaged, data, isNew: true);
        FirstScene.Click("MessageBoxFirstLoadingDownloadDataConfirm/OK");
        FirstScene.Play();
        Assert.Equal(role, DataUser.instance!.id);
        Assert.Equal(sound, File.ReadAllBytes(bundle));
    }

    [Fact]
    public void AGuestWhoPutsHisServersFilesBackWhileHeIsAskedGoesOnAndOneWhoGivesUpBeginsAnew()
    {
        FirstScene.StartPacked(packaged, data);
        FirstScene.Click(guest);
        FirstScene.Await("Play");
        var gid = DataUser.instance!.gid;

        LoseServersFiles();
        // The start has meanwhile made a new server folder, and Directory.Move fails when its
        // target exists.
        Directory.Delete($"{data}/server", recursive: true);
        Directory.Move($"{root}/lost", $"{data}/server");
        // No keeps the saved account and leads to the reset dialog, whose OK starts again, now
        // with the old files back in place.
        Finger.Click("MessageBoxFirstLoadingYesNo/No");
        Finger.Click("MessageBoxFirstLoadingReset/OK");
        Finger.WaitUntil(() => !QXFirstLoadingState.isGameStartError);
        FirstScene.Await("Play");
        Assert.Equal(gid, DataUser.instance!.gid);

        // Can move the folder to the same place again because the first round has moved it back
        // from there. This time Yes gives the account up, so the next guest gets another gid.
        LoseServersFiles();
        Finger.Click("MessageBoxFirstLoadingYesNo/Yes");
        Finger.Click(guest);
        FirstScene.Await("Play");
        Assert.NotEqual(gid, DataUser.instance!.gid);

        void LoseServersFiles()
        {
            Engine.Restart();
            Directory.Move($"{data}/server", $"{root}/lost");
            FirstScene.StartPacked(packaged, data);
            FirstScene.Await("MessageBoxFirstLoadingYesNo");
        }
    }

    [Fact]
    public void UpdatedScriptsComeAfterAQuestionAndBrokenOnesAreMendedByTheNextUpdate()
    {
        var served = $"{root}/served";
        var main = File.ReadAllText($"{Content.folder}/cfg/dbx/Main.lua");
        Publish(("cfg/dbx/Main.lua", "this is no script"));
        File.Copy($"{packaged}/{DeploymentKeys.fileName}", $"{served}/{DeploymentKeys.fileName}");
        using var server = new LocalServer(typeof(Server.GameServer).Assembly.Location, $"{root}/server", served);
        // The server's entryUrl is used right below, so the test waits until the server has
        // finished starting.
        SpinWait.SpinUntil(() => !server.isStarting);

        FirstScene.StartPacked(packaged, data, server.entryUrl!);
        FirstScene.Await("MessageBoxFirstLoadingDownloadDataConfirm");
        Assert.Matches(@"download \d+\.\dKB before", Finger.Read("MessageBoxFirstLoadingDownloadDataConfirm/Message"));
        Finger.Click("OK");
        FirstScene.Until(() => QXFirstLoadingState.isGameStartError);
        // Part of the message with which Lua rejects text it can't parse.
        TestLog.Expect("expected near");

        // Publishes the sound script with a marker at its end, and a new file that reads
        // Lobby.Raise, so it must be loaded after the scripts that define Lobby.
        Publish(("cfg/dbx/Main.lua", main + "\nLuaCodeVerison = 'updated'"), ("cfg/dbx/Lobby/Features/Added.lua", "Added = Lobby.Raise and 'too'"));
        Finger.Click("MessageBoxFirstLoadingReset/OK");
        Finger.WaitUntil(() => !QXFirstLoadingState.isGameStartError);
        FirstScene.Click("MessageBoxFirstLoadingDownloadDataConfirm/OK");
        FirstScene.Await(guest);
        var scripts = KestLua.KestLuaClient.instance!.lua!;
        Assert.Equal(("updated", "too"), (scripts.Get<string>("LuaCodeVerison"), scripts.Get<string>("Added")));

        void Publish(params (string path, string text)[] changes)
        {
            // Puts the changed texts over the game's content and packs the result as an update.
            // The keys are switched to the packer's folder for this and back to the packaged ones
            // afterwards, in which the game must find what it needs to accept the update.
            using var content = new Changed(changes.ToDictionary());
            // The game knows only the public half of the keys.
            DeploymentKeys.Use($"{root}/keys");
            new UpdatePacker(content, $"{served}/Android/URData", DateTime.UtcNow.AddDays(1)).Run();
            DeploymentKeys.Use(packaged);
        }
    }

    [Fact]
    public void WhateverABundleHoldsIsReadFromThere()
    {
        // With the built-in copies emptied, the start can get through to the game only if it reads
        // these files from the bundles.
        EmptyBuiltIn(Bundled());
        FirstScene.StartPacked(packaged, data);
        FirstScene.Click(guest);
        FirstScene.Play();
        Assert.True(QXWorldData.renowns.init);
    }

    // The first screens need the texts before there are bundles.
    [GeneratedRegex("^(Data/(Config|Define|Info)|cfg/dbx)/")]
    private static partial Regex Bundled();

    private void EmptyBuiltIn(Regex files)
    {
        using var resources = ZipFile.Open($"{packaged}/{BuiltInResources.fileName}", ZipArchiveMode.Update);
        // Copied to an array first, since the loop changes the archive's entries while it runs.
        foreach (var file in resources.Entries.Where(entry => files.IsMatch(entry.FullName)).ToArray())
        {
            file.Delete();
            // Leaves an entry of the same name without content, so the file still exists but gives
            // nothing to whoever reads it here.
            resources.CreateEntry(file.FullName);
        }
    }

    [Theory]
    [InlineData("fileKey = 12 and what is left of the rest")]
    [InlineData("")]
    public void DamagedKeysADamagedDatabaseAndWhatIsInTheWayOfUpdatesAreNamedAndKept(string remains)
    {
        // The first two are files the game reads itself; URData is normally a folder, so a file of
        // that name blocks it.
        string[] files = [$"{data}/keys.ini", $"{data}/server/server.db", $"{data}/URData"];
        Directory.CreateDirectory($"{data}/server");
        foreach (var file in files) File.WriteAllText(file, remains);
        FirstScene.StartPacked(packaged, data);
        // The start stops at one obstacle at a time, in the order of the array. In each round the
        // file must be named and unchanged; it is then deleted, and OK tries again as far as the
        // next.
        foreach (var file in files)
        {
            FirstScene.Until(() => QXFirstLoadingState.isGameStartError);
            Assert.Contains(file, Finger.Read("MessageBoxFirstLoadingReset/Message"));
            Assert.Equal(remains, File.ReadAllText(file));
            File.Delete(file);
            Finger.Click("MessageBoxFirstLoadingReset/OK");
            Finger.WaitUntil(() => !QXFirstLoadingState.isGameStartError);
        }
        FirstScene.Await(guest);
        TestLog.Expect("keys.ini", "URData");
    }

    /// <summary>The game's content with other and more files.</summary>
    private sealed class Changed(Dictionary<string, string> texts) : IContentSource
    {
        private readonly IContentSource game = Content.Game();

        /// <summary>
        /// Union lists a replaced path once and adds the new ones.
        /// </summary>
        public IEnumerable<string> files => game.files.Union(texts.Keys);
        /// <summary>
        /// A changed text goes before the game's file of the same path.
        /// </summary>
        public byte[] Read(string file) =>
            texts.TryGetValue(file, out var text) ? System.Text.Encoding.UTF8.GetBytes(text) : game.Read(file);
        public void Dispose() => game.Dispose();
    }
}
