/*
 * Fills a new part's affix list from the counts configured for its sub type and quality. Run
 * builds a temporary Part for the draws to be matched against, then fills the post, random and pre
 * slots in that order through Add, which relies on TryAdd. The slots share data.affixIds and
 * hasOwnQuality, so the list must start empty.
 */
using Category = Game.InfoAffix.Category;

namespace Game;

/// <summary>Rolls the affixes of a new part. At least one of them is of the part's quality, if there is such a one.</summary>
internal sealed class AffixRoll(DataPart data)
{
    private const float percent = 100;

    private readonly int pre = ConfigPartQuality.Get_AffixCountPre((int)data.sub, data.quality);
    private readonly int post = ConfigPartQuality.Get_AffixCountPost((int)data.sub, data.quality);
    private readonly int random = ConfigPartQuality.Get_AffixCountRandom((int)data.sub, data.quality);
    private Part shown = null!;
    private bool hasOwnQuality;

    public void Run()
    {
        // What an affix goes with shows only on a part that is built.
        if (Part.CreateSinglePartForShow(data) is not { } built) return;
        // When no part can be built, the data stays without affixes and its derived values aren't
        // computed here.
        shown = built;
        for (var i = 0; i < post; i++) Add(Category.Post, "get post-affix fail(post->pre): ", "get post-affix fail, use pre instead:");
        for (var i = 0; i < random; i++) AddRandom();
        for (var i = 0; i < pre; i++) Add(Category.Pre, "get pre-affix fail: ");
        EngineObject.Destroy(shown.sceneObject);
        // The sort is stable: affixes of equal quality stay in the order they were drawn.
        data.affixIds = [.. data.affixIds.OrderBy(id => InfoAffix.Get(id)!.quality)];
        // Scores follow from the affixes, so this must come after the last draw.
        data.CalcMemoryData();
    }

    private void AddRandom()
    {
        if (KestProbabilityFloat.FastNewAndTest(ConfigPartRandom._.AffixPostProb, percent))
            Add(Category.Post, "get random-affix(post->pre) fail: ", "get random-affix(post) fail, use pre instead:");
        else
            Add(Category.Pre, "get random-affix(pre) fail: ");
    }

    private void Add(Category category, string failure, string? substitute = null)
    {
        if (TryAdd(category)) return;
        if (substitute is not null)
        {
            KestLog.Warning(Message(substitute));
            // A failed post slot gets one try as a pre-affix; after that it stays empty.
            if (TryAdd(Category.Pre)) return;
        }
        KestLog.Error(Message(failure));
    }

    private bool TryAdd(Category category)
    {
        // With 2 pre, 1 post and 1 random, the slot filled while the list holds 3 is the last.
        var isLast = data.affixIds.Count == pre + post + random - 1;
        var drawn = isLast && !hasOwnQuality ? InfoAffix.QualityRandom(shown, data.quality, category) : InfoAffix.Random(shown, category);
        if (drawn is null) return false;
        data.affixIds.Add(drawn.id);
        hasOwnQuality |= drawn.quality >= data.quality;
        return true;
    }

    private string Message(string what) => $"PartRandom: {what}{data.name}, q={data.quality}, ilvl={data.ilvl}";
}
