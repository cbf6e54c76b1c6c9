/*
 * Changes a player's record in place, before the game uses it, into one with a high level, much
 * money, 20 designs and 1000 spare parts. Prepare sets the plain values, lets CopyFirstDesign
 * multiply the design that is already there, and lets AddSpareParts append the rest. The ids of
 * copied and spare parts lie in separate ranges.
 */
namespace Bench;

/// <summary>A player to whom all is open, and who owns many ships and parts.</summary>
internal static class RichPlayer
{
    internal const int designs = 20;
    internal const int spareParts = 1000;

    private const int firstSpareId = 10_000;

    internal static void Prepare(Json role)
    {
        role["playerBase"]!.Set("level", 30);
        role["userState"]!["tutorial"]!.Add("_All");
        foreach (var item in role["playerItems"]!.items) item.Set("a", 10);
        // Design 1 is the model and stays as it is. The copies must include 2 and 3, which the
        // fleet below names.
        for (var id = 2; id <= designs; id++) CopyFirstDesign(role, id);
        AddSpareParts(role);
        role["account"]!.Set("moneyStr", "1000000000");
        role["fleetInUse"]!.Set("customUnits", Json.Parse("[1, 2, 3]"));
    }

    private static void CopyFirstDesign(Json role, int id)
    {
        var (design, parts) = (role["customUnits"]![0].Clone(), role["parts"]!);
        design.Set("id", id);
        design.Set("rootId", CopyPart(design.Int("rootId")));
        foreach (var slot in design["slots"]!.items) slot.Set("id", CopyPart(slot.Int("id")));
        role["customUnits"]!.Add(design);

        int CopyPart(int partId)
        {
            var part = parts.items.First(each => each.Int("id") == partId).Clone();
            // Each design has its own hundred: part 7 copied for design 3 becomes 307. This keeps
            // ids apart while the model's are below 100; the highest is then 2099, under the first
            // spare one, 10,000.
            part.Set("id", id * 100 + partId);
            parts.Add(part);
            return part.Int("id");
        }
    }

    private static void AddSpareParts(Json role)
    {
        List<PartDefine.Item> kinds = [];
        PartDefine.TraversalEvent(kinds.Add);
        kinds.RemoveAll(kind => kind.partType == PartType.MainFrame);
        for (var i = 0; i < spareParts; i++)
        {
            // The kinds take turns, and no part falls below its kind's own quality. Part 33 gets
            // the id 10,033, a quality of at least 1 and level 4; levels run from 1 to 30, the
            // player's own.
            var kind = kinds[i % kinds.Count];
            var part = new DataPart
            {
                id = firstSpareId + i,
                name = kind.name,
                quality = Math.Max(kind.quality, i % 4),
                level = 1 + i % 30,
                userFlag = "1",
            };
            role["parts"]!.Add(part.ToJsonObject());
        }
    }
}
