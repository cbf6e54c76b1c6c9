/*
 * Renders the chosen effects and pieces, brings them to a common loudness and writes them as wave
 * or Vorbis files. Effects go by their loudest 0.4 s, music by its whole. The paths are relative,
 * so it must run from the folder that holds content.
 */
using Sounds;

// Writes all sounds of the game, or those whose names hold a word: dotnet run -c Release --project tools/sounds -- [WORD]
const string folder = "content/Audio";
const double musicLevel = -16, effectLevel = -20, mostBent = 1.6;
// Without an argument the word is empty, and every name contains that.
var word = args.FirstOrDefault("");

foreach (var (name, effect) in Effects.all.Where(each => each.name.Contains(word)))
{
    // The volume is part of the file name, so a changed one would otherwise leave the old file
    // behind.
    foreach (var old in Directory.GetFiles($"{folder}/Game", $"{name}_*")) File.Delete(old);
    for (var variant = 0; variant < effect.variants; variant++)
    {
        var tape = effect.render(variant).FadeOut();
        var gain = GainTo(effectLevel, Loudness.Of(tape.left, tape.right).loudest);
        // With a peak of 0.5 the gain stops at 3.2.
        tape.Scale(Math.Min(gain, mostBent / tape.left.Max(Math.Abs)));
        Write($"{folder}/Game/{name}_{effect.volume}{(variant == 0 ? "" : $"_{variant + 1}")}.wav", tape, SoundFile.WriteWave);
    }
}
Parallel.ForEach(Pieces.all.Where(each => each.Key.Contains(word)), each =>
{
    var piece = each.Value();
    var tape = piece.Render();
    if (piece.ending > 0) tape.FadeOut(piece.ending / 2);
    tape.Scale(GainTo(musicLevel, Loudness.Of(tape.left, tape.right).whole));
    Write($"{folder}/Music/{each.Key}.ogg", tape, (path, tape) => SoundFile.WriteVorbis(path, tape, quality: 0.1f));
});

// 6 dB too quiet gives a factor of about 2.
static double GainTo(double wanted, double present) => Math.Pow(10, (wanted - present) / 20);

static void Write(string path, Tape tape, Action<string, Tape> write)
{
    write(path, tape);
    var loudness = Loudness.Of(tape.left, tape.right);
    Console.WriteLine($"{Path.GetFileName(path),-32} {(double)tape.length / Tape.rate,6:0.00} s {loudness.loudest,6:0.0} LUFS at most, "
        + $"{loudness.truePeak,5:0.0} dBTP {new FileInfo(path).Length / 1000,5} kB");
}
