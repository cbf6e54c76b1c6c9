using Sounds;

// Writes all sounds of the game: dotnet run --project tools/sounds -- content/Audio
var folder = args is [var given] ? given : "content/Audio";
var effects = Effects.all.Concat(Effects.lobby).ToList();
foreach (var (name, render) in effects) render().FadeOut().Save(Path.Combine(folder, "Game", name + ".wav"));
foreach (var (name, render) in Music.all) render().Save(Path.Combine(folder, "Music", name + ".wav"));
Console.WriteLine($"{effects.Count} sounds and {Music.all.Count} pieces of music written to {folder}");
