using System.Text;

namespace Game;

/// <summary>Interstitials or rewarded videos: which bridges have that kind, and which of them shows the next one.</summary>
internal sealed class AdKind
{
    private const int disabled = -1;
    private const int notLoaded = 0;
    private const int ready = 1;

    private int lastShown = -1;

    internal required Action<IKestAds> prepare { get; init; }
    internal required Func<IKestAds, bool> isReady { get; init; }
    internal required Action<IKestAds> show { get; init; }

    /// <summary>How the log names the kind after a choice by chance, and after one in turn.</summary>
    internal required string byChanceLabel { get; init; }

    internal required string inTurnLabel { get; init; }

    /// <summary>One for each bridge; only a weight above 0 lets it show this kind.</summary>
    internal float[] weights { get; set; } = [];

    /// <summary>Takes a text such as "0, 1"; a piece that is no number leaves its weight.</summary>
    internal void ReadWeights(string text)
    {
        var pieces = text.Split(',', StringSplitOptions.TrimEntries);
        for (var i = 0; i < Math.Min(pieces.Length, weights.Length); i++) weights[i] = Numbers.ReadFloat(pieces[i], weights[i]);
    }

    internal void Prepare(IReadOnlyList<IKestAds> bridges)
    {
        foreach (var bridge in Enabled(bridges)) prepare(bridge);
    }

    internal bool IsReady(IReadOnlyList<IKestAds> bridges) => Enabled(bridges).Any(isReady);

    /// <summary>Lets one of the bridges with a loaded ad show it, or else one of those that are enabled.</summary>
    internal void Show(IReadOnlyList<IKestAds> bridges, bool byChance)
    {
        int[] states = [.. bridges.Select(StateOf)];
        var log = Describe(bridges, states, withWeights: byChance);
        var best = states.DefaultIfEmpty(disabled).Max();
        if (best == disabled)
        {
            EngineLog.Info($"{log}All disable");
            return;
        }
        int[] candidates = [.. Enumerable.Range(0, states.Length).Where(i => states[i] == best)];
        var chosen = bridges[byChance ? Draw(candidates) : TakeTurn(candidates)];
        show(chosen);
        prepare(chosen);
        var how = byChance ? $"{byChanceLabel} (R" : $"{inTurnLabel} (L";
        EngineLog.Info($"{log}{chosen.GetAdsName()} {how}-{(best == ready ? "Ready" : "anyway")})");
    }

    private int StateOf(IKestAds bridge, int index)
    {
        if (weights[index] <= 0) return disabled;
        return isReady(bridge) ? ready : notLoaded;
    }

    private IEnumerable<IKestAds> Enabled(IReadOnlyList<IKestAds> bridges) => bridges.Where((_, i) => weights[i] > 0);

    private int Draw(int[] candidates) => WeightedDraw.From(candidates.Select(index => (index, weights[index])));

    private int TakeTurn(int[] candidates)
    {
        lastShown = candidates.FirstOrDefault(index => index > lastShown, candidates[0]);
        return lastShown;
    }

    private string Describe(IReadOnlyList<IKestAds> bridges, int[] states, bool withWeights)
    {
        var lines = new StringBuilder();
        for (var i = 0; i < states.Length; i++)
            lines.Append($"{bridges[i].GetAdsName()}={states[i]}").Append(withWeights ? $",{Numbers.Text(weights[i])}\n" : "\n");
        return lines.ToString();
    }
}
