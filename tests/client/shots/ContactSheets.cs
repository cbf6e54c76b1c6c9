/*
 * Collects resized copies of pictures and draws them with captions on sheets saved as PNG files.
 * Add writes a sheet as soon as six pictures wait, so the caller must call Finish after the last
 * one or a partly filled sheet is lost.
 */
using SkiaSharp;

namespace ClientTests;

/// <summary>Puts pictures with their names on numbered sheets, six on each, in place of the sheets of the last run.</summary>
internal sealed class ContactSheets
{
    private const int columns = 3;
    private const int rows = 2;
    private const int gap = 12;
    private const int captionHeight = 32;
    private static readonly SKSizeI cell = new(630, 560);

    private readonly string folder;
    private readonly List<(string name, SKBitmap picture)> waiting = [];
    private int count;

    internal ContactSheets(string folder)
    {
        this.folder = folder;
        // A shorter run would otherwise leave sheets with higher numbers from the last one.
        foreach (var old in Directory.GetFiles(folder, "sheet-*.png")) File.Delete(old);
    }

    internal void Add(string name, SKBitmap picture)
    {
        waiting.Add((name, picture.Resize(cell, new SKSamplingOptions(SKCubicResampler.Mitchell))));
        if (waiting.Count == columns * rows) Finish();
    }

    /// <summary>Writes the sheet that was begun.</summary>
    internal void Finish()
    {
        // The last Add may just have written a full sheet.
        if (waiting is []) return;
        // Rounds up: four pictures need (4 + 2) / 3 = 2 rows, three need one.
        var usedRows = (waiting.Count + columns - 1) / columns;
        // A sheet is only as wide as its pictures need: two give 2 * (630 + 12) = 1284.
        using var sheet = new SKBitmap(Math.Min(columns, waiting.Count) * (cell.Width + gap), usedRows * (cell.Height + captionHeight));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.White);
        foreach (var (i, (name, picture)) in waiting.Index())
            using (picture) Draw(canvas, name, picture, i % columns * (cell.Width + gap), i / columns * (cell.Height + captionHeight));
        // The loop has disposed these copies, so they must not be drawn again.
        waiting.Clear();
        Shots.Save(sheet, Path.Combine(folder, $"sheet-{++count}.png"));
    }

    private static void Draw(SKCanvas canvas, string name, SKBitmap picture, int x, int y)
    {
        using var typeface = SKTypeface.FromFile(FontFiles.Find("NotoSans-Regular"));
        using var font = new SKFont(typeface, 22);
        using var ink = new SKPaint();
        canvas.DrawText(name, x + 4, y + 24, SKTextAlign.Left, font, ink);
        canvas.DrawBitmap(picture, x, y + captionHeight, SKSamplingOptions.Default);
    }
}
