using SkiaSharp;

namespace ClientTests;

/// <summary>
/// The program behind tools/shots: photographs the samples whose names contain one of the given words, or all.
/// With "content" alone it tells what is wrong with the content.
/// </summary>
internal static class Shots
{
    private const int width = Screen.width / 2;
    private const int height = Screen.height / 2;

    private static GraphicsDevice? device;

    private static int Main(string[] args)
    {
        if (args is ["content"]) return ContentReport.Tell();
        var (folder, words) = (args[0], args[1..]);
        var chosen = Sample.all.Where(sample => words is [] || words.Any(word => IsNamed(sample, word))).ToArray();
        if (chosen is [])
        {
            Console.WriteLine($"No such sample. There are: {string.Join(' ', Sample.all.Select(sample => sample.name))}");
            return 2;
        }
        Directory.CreateDirectory(folder);
        PictureWaits.longest = TimeSpan.FromSeconds(20);
        using var screen = new VirtualScreen(width, height);
        (device, Drawing.device) = (Drawing.device, null);
        var mistakes = new List<string>();
        var sheets = new ContactSheets(folder);
        foreach (var sample in chosen)
        {
            using var picture = Photograph(sample, screen, mistakes);
            Save(picture, Path.Combine(folder, $"{sample.name}.png"));
            if (chosen.Length > 1) sheets.Add(sample.name, picture);
        }
        sheets.Finish();
        mistakes.ForEach(Console.WriteLine);
        return mistakes is [] ? 0 : 1;
    }

    /// <summary>Samples run without drawing; what bakes pictures in between goes through here.</summary>
    internal static void Drawn(Action bake)
    {
        Drawing.device = device;
        bake();
        Drawing.device = null;
    }

    internal static void Save(SKBitmap picture, string path)
    {
        using (var file = File.Create(path)) picture.Encode(file, SKEncodedImageFormat.Png, quality: 100);
        Console.WriteLine(path);
    }

    private static bool IsNamed(Sample sample, string word) => sample.name.Contains(word, StringComparison.OrdinalIgnoreCase);

    /// <summary>The languages side by side. A sample that fails is shown as far as it came.</summary>
    private static SKBitmap Photograph(Sample sample, VirtualScreen screen, List<string> mistakes)
    {
        var picture = new SKBitmap(width * Sample.languages.Length, height);
        using var canvas = new SKCanvas(picture);
        foreach (var (column, language) in Sample.languages.Index())
        {
            var found = TryOpen(sample, language);
            using var shot = screen.Photograph();
            canvas.DrawImage(shot, column * width, 0, SKSamplingOptions.Default);
            mistakes.AddRange(found.Concat(TestLog.TakeAll()).Select(mistake => $"{sample.name}, {language}: {mistake}"));
        }
        return picture;
    }

    private static List<string> TryOpen(Sample sample, Language language)
    {
        try
        {
            return sample.Open(language);
        }
        catch (Exception error)
        {
            return [error.ToString()];
        }
    }
}
