/*
 * Breaks content on purpose and checks that the error leads to the damaged place. For game files,
 * ErrorsWith lays the damaged text over the real one, starts the game, runs the checks, builds two
 * ships and returns the logged errors. The bundle test stands apart and damages a zip file that it
 * writes itself.
 */
using System.IO.Compression;
using System.Text.RegularExpressions;

namespace ClientTests;

public class DamagedContentTests
{
    [Theory]
    [InlineData("Data/Define/SimpleUnit/Human_Bomber.xml", "fireRate", "0.x4")]
    [InlineData("Data/Info/Bullet/Bolt.xml", "speed", "NaN")]
    [InlineData("Data/Info/Bullet/Bolt.xml", "distance", "Infinity")]
    [InlineData("Data/Info/Model/SimpleUnit/Human_Bomber.xml", "prefab", "")]
    [InlineData("Model/Effect/Explode.template", "bursts", "0:-1")]
    public void TheErrorNamesFileAndField(string file, string field, string value)
    {
        // Replaces just the first such attribute. If the file had none, the text would stay whole,
        // so each row must name an attribute that stands in its file.
        var errors = ErrorsWith(file, text => new Regex($"""\b{field}="[^"]*" ?""").Replace(text, $"{field}=\"{value}\" ", 1));
        Assert.Contains(errors, error => error.Contains(Path.GetFileNameWithoutExtension(file)) && error.Contains(field));
    }

    [Fact]
    public void ADefinitionThatIsNoXmlIsNamed()
    {
        var errors = ErrorsWith("Data/Define/SimpleUnit/Human_Bomber.xml", text => text[..^20]);
        Assert.Contains(errors, error => error.Contains("Data/Define/SimpleUnit/Human_Bomber"));
    }

    [Fact]
    public void AChangedWordInABundleIsNoticed()
    {
        Engine.Restart();
        var path = Path.Combine(Storage.dataFolder, "texts.abb");
        // Stored without compression, the word stands in the archive byte for byte, so the search
        // below can find it. Both usings must end before the file is read back.
        using (var archive = ZipFile.Open(path, ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry("Greeting.txt", CompressionLevel.NoCompression).Open())
            entry.Write("Welcome"u8);
        var bytes = File.ReadAllBytes(path);
        // Flipping the lowest bit turns the W into a V: the length stays the same, but the entry
        // no longer fits its checksum.
        bytes[bytes.AsSpan().IndexOf("Welcome"u8)] ^= 1;
        File.WriteAllBytes(path, bytes);

        using var bundle = new ZipSource(path);
        Assert.Contains(path, Assert.Throws<InvalidDataException>(() => bundle.Read("Greeting.txt")).Message);
    }

    /// <summary>Loads the game with one file damaged, and makes what the damaged files describe.</summary>
    private static List<string> ErrorsWith(string file, Func<string, string> damage)
    {
        var damaged = damage(File.ReadAllText(Path.Combine(Content.folder, file)));
        TestGame.Start(overlay: Content.Written((file, damaged)));
        ContentCheck.Run();
        // With some of the damage the battle never begins.
        _ = Record.Exception(() => MissionBattle.Enter(1));
        foreach (var ship in (string[])["Human_Bomber", "Human_Fighter"])
            Guarded.Run("Building", () => UnitManager.CreateSimpleUnit(QXBattle.player0!, ship, 1, 0, useAttackDistance2: false));
        return [.. TestLog.TakeErrors()];
    }
}
