using Packer;

namespace ClientTests;

/// <summary>The start as the shipped game makes it: with packed content, the updater and a server of its own.</summary>
public sealed class PackedStartTests : IDisposable
{
    private const string guest = "FirstLoadingUserSignPanel/Guest";

    private readonly string root = Directory.CreateTempSubdirectory("start-").FullName;

    public PackedStartTests()
    {
        Engine.Restart();
        DeploymentKeys.Use($"{root}/keys");
        new ContentPacker(Content.folder, packaged).Run();
    }

    private string packaged => $"{root}/packaged";
    private string data => $"{root}/data";

    public void Dispose()
    {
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
        File.WriteAllBytes(bundle, sound[..100]);
        FirstScene.StartPacked(packaged, data, isNew: true);
        FirstScene.Click("MessageBoxFirstLoadingDownloadDataConfirm/OK");
        FirstScene.Play();
        Assert.Equal(role, DataUser.instance!.id);
        Assert.Equal(sound, File.ReadAllBytes(bundle));
    }

    [Fact]
    public void ChangedContentComesFromTheResourceServerAfterAQuestion()
    {
        var served = $"{root}/served";
        var script = "cfg/dbx/Main.lua";
        using var content = new Changed(script, File.ReadAllText($"{Content.folder}/{script}") + "\nLuaCodeVerison = 'updated'");
        new UpdatePacker(content, $"{served}/Android/URData", DateTime.UtcNow.AddDays(1)).Run();
        File.Copy($"{packaged}/{DeploymentKeys.fileName}", $"{served}/{DeploymentKeys.fileName}");
        using var server = new LocalServer(typeof(Server.GameServer).Assembly.Location, $"{root}/server", served);
        SpinWait.SpinUntil(() => !server.isStarting);

        FirstScene.StartPacked(packaged, data, server.entryUrl!);
        FirstScene.Await("MessageBoxFirstLoadingDownloadDataConfirm");
        Assert.Matches(@"download \d+\.\dKB before", Finger.Read("MessageBoxFirstLoadingDownloadDataConfirm/Message"));
        Finger.Click("OK");
        FirstScene.Await(guest);
        Assert.Equal("updated", KestLua.KestLuaClient.instance!.lua!.Get<string>("LuaCodeVerison"));
    }

    [Theory]
    [InlineData("fileKey = 12 and what is left of the rest")]
    [InlineData("")]
    public void DamagedKeysAndADamagedDatabaseAreNamedAndKept(string remains)
    {
        string[] files = [$"{data}/keys.ini", $"{data}/server/server.db"];
        Directory.CreateDirectory($"{data}/server");
        foreach (var file in files) File.WriteAllText(file, remains);
        FirstScene.StartPacked(packaged, data);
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
        TestLog.Expect("keys.ini");
    }

    /// <summary>The game's content with one other file.</summary>
    private sealed class Changed(string path, string text) : IContentSource
    {
        private readonly IContentSource game = Content.Game();

        public IEnumerable<string> files => game.files;
        public byte[] Read(string file) => file == path ? System.Text.Encoding.UTF8.GetBytes(text) : game.Read(file);
        public void Dispose() => game.Dispose();
    }
}
