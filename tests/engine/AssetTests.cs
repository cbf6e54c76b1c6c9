using System.IO.Compression;

namespace EngineTests;

public sealed class AssetTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("assets").FullName;

    public AssetTests() => Engine.Restart();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
        File.WriteAllText(Path.Combine(folder, path), text);
    }

    [Fact]
    public void ThePathDecidesInAnyCaseAndTheNewestSourceWins()
    {
        Write("old/Data/Main.lua", "old main");
        Write("old/Data/Main.64.lua", "bytes");
        Write("old/Data/Deep/Unit.xml", "unit");
        Write("new/Data/Main.lua", "new main");
        ZipFile.CreateFromDirectory(Path.Combine(folder, "new"), Path.Combine(folder, "new.zip"));

        var old = Assets.Open(new FolderSource(Path.Combine(folder, "old")));
        var update = Assets.Open(new ZipSource(Path.Combine(folder, "new.zip")));
        Assets.Open(old, "Base");

        Assert.Equal("new main", Assets.Load<TextAsset>("data/main")!.text);
        Assert.Equal("bytes", Assets.Load<TextAsset>("Data/Main.64")!.text);
        Assert.Equal("old main", Assets.Load<TextAsset>("Base/Data/Main")!.text);
        Assert.Null(Assets.Load<TextAsset>("Data/Mai"));
        Assert.Null(Assets.Load<AudioClip>("Data/Main"));
        Assert.Equal(["Unit", "Main.64", "Main"], Assets.LoadAll<TextAsset>("DATA").Select(text => text.name));
        Assert.Equal("new main", Assets.LoadAll<TextAsset>("Data")[^1].text);

        var kept = Assets.Load<TextAsset>("Data/Main")!;
        Assets.Close(update);
        Assert.True(Alive(kept));
        Assert.Equal("old main", Assets.Load<TextAsset>("Data/Main")!.text);
    }

    [Fact]
    public void AnUnloadedAssetIsGoneAndMadeAnewOnTheNextLoad()
    {
        Assets.Open(new TextSource(("A.txt", "a")));
        var first = Assets.Load<TextAsset>("A")!;
        Assert.Same(first, Assets.Load<TextAsset>("a"));
        Assets.Unload(first);
        Assert.False(Alive(first));
        Assert.Equal("a", Assets.Load<TextAsset>("A")!.text);
    }
}
