/*
 * Checks how assets are found by path across several sources, how long loaded ones live, and how
 * notes in an SVG cut a picture into sprites. Files are written to a temporary folder that belongs
 * to one test and is deleted after it. Sources are opened in an order that matters, since a later
 * one hides the same path in an earlier one.
 */
using System.IO.Compression;

namespace EngineTests;

public sealed class AssetTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("assets").FullName;

    public AssetTests() => Engine.Restart();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private void Write(string path, string text)
    {
        // WriteAllText doesn't create missing folders.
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
        // The archive lies beside the packed folder, not in it, and its entries start at Data,
        // like the paths of the folder source.
        ZipFile.CreateFromDirectory(Path.Combine(folder, "new"), Path.Combine(folder, "new.zip"));

        var old = Assets.Open(new FolderSource(Path.Combine(folder, "old")));
        var update = Assets.Open(new ZipSource(Path.Combine(folder, "new.zip")));
        // The same source a second time, under a prefix: it keeps the old file reachable although
        // the update hides it.
        Assets.Open(old, "Base");

        Assert.Equal("new main", Assets.Load<TextAsset>("data/main")!.text);
        // Just the last extension is cut off, so Main.64.lua and Main.lua stay two assets.
        Assert.Equal("bytes", Assets.Load<TextAsset>("Data/Main.64")!.text);
        Assert.Equal("old main", Assets.Load<TextAsset>("Base/Data/Main")!.text);
        // A part of a name is no match, and neither is the right path with the wrong type.
        Assert.Null(Assets.Load<TextAsset>("Data/Mai"));
        Assert.Null(Assets.Load<AudioClip>("Data/Main"));
        // Subfolders count, the hidden old Main is left out, and what the newest source gives
        // comes last.
        Assert.Equal(["Unit", "Main.64", "Main"], Assets.LoadAll<TextAsset>("DATA").Select(text => text.name));
        Assert.Equal("new main", Assets.LoadAll<TextAsset>("Data")[^1].text);

        var kept = Assets.Load<TextAsset>("Data/Main")!;
        Assets.Close(update);
        // Closing a source leaves its loaded assets alive; it is the next load that falls back to
        // the older file.
        Assert.True(Alive(kept));
        Assert.Equal("old main", Assets.Load<TextAsset>("Data/Main")!.text);
    }

    [Fact]
    public void AnUnloadedAssetIsGoneAndMadeAnewOnTheNextLoad()
    {
        Assets.Open(new TextSource(("A.txt", "a")));
        var first = Assets.Load<TextAsset>("A")!;
        // Repeated loads share one object, whatever the case of the path.
        Assert.Same(first, Assets.Load<TextAsset>("a"));
        Assets.Unload(first);
        Assert.False(Alive(first));
        Assert.Equal("a", Assets.Load<TextAsset>("A")!.text);
    }

    [Fact]
    public void APictureTellsItsSprites()
    {
        var picture = new RenderTexture(80, 40, "Sheet");
        static SpriteNotes Notes(string svg) => SpriteNotes.Read(System.Text.Encoding.UTF8.GetBytes(svg));

        var cells = Notes("""<svg data-cells="4x2" data-unit="2" data-border="1,2,3,4" data-pivot="0.5,0"/>""")
            .MakeSprites(picture).ToList();
        // Cells are 80/4 by 40/2, so 20 by 20. They count from the top left, while rects measure
        // from the bottom, so cell 0 starts at y 20 and cell 7 at y 0.
        Assert.Equal(("Sheet_0", new Rect(0, 20, 20, 20)), (cells[0].name, cells[0].rect));
        Assert.Equal(("Sheet_7", new Rect(60, 0, 20, 20)), (cells[7].name, cells[7].rect));
        Assert.Equal((2f, new Border(1, 2, 3, 4), new Vector2(0.5f, 0)), (cells[0].pixelsPerUnit, cells[0].border, cells[0].pivot));

        // The view box is half the picture's size, so values double; y flips to 40 - 0 - 10 = 30.
        var star = Notes("""<svg viewBox="0 0 40 20"><view id="Star" viewBox="10 0 5 5"/></svg>""").MakeSprites(picture).Single();
        Assert.Equal(("Star", new Rect(20, 30, 10, 10)), (star.name, star.rect));
        // Without notes the whole picture is one sprite.
        Assert.Equal(new Rect(0, 0, 80, 40), Notes("<svg/>").MakeSprites(picture).Single().rect);
    }
}
