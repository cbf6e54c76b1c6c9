/*
 * Compares the headings of a skill's missiles with an expected list, in order of appearance. It
 * changes the skill's record, gives the skill to a ship and collects new bullets frame by frame
 * until enough are seen or 300 frames have passed.
 */
namespace ClientTests.Skills;

/// <summary>Where the missiles of a skill leave, and in which order.</summary>
public class MissilePatternTests
{
    /// <param name="headings">In degrees from the ship's own, counter-clockwise.</param>
    [Theory]
    [InlineData("MissileFan", 4, "-45 -22 0 22")]
    [InlineData("MissileFan", 5, "-36 -18 0 18 36")]
    [InlineData("TorpedoRing", 3, "0 120 -120")]
    [InlineData("BossStrafe", 3, "-45 0 45 45 0 -45")]
    [InlineData("BossStrafe", 1, "0 0")]
    [InlineData("TechMissileShooter", 2, "10 -10")]
    public void MissilesLeaveInTheirPattern(string record, int count, string headings)
    {
        var fight = new Skirmish();
        // The record must be changed before the skill is made from it.
        var table = InfoSkill.Get(record)!;
        (table.attrBase["attackCount"], table.info["bullet"]) = ($"{count}", "Slug");
        table.info["bulletSpeed"] = "1";
        fight.foeBehind.curHp = 0;
        Skirmish.Give(fight.hero, record);
        var (expected, seen) = (headings.Split(' ').Select(int.Parse).ToList(), new List<BulletPenetrate>());
        for (var frame = 0; frame < 300 && seen.Count < expected.Count; frame++)
        {
            Engine.Frame(MissionBattle.frame);
            // ToList finishes the query before the list grows, because the query itself reads that
            // list.
            seen.AddRange(BulletManager.manager!.sceneObject.GetAllInChildren<BulletPenetrate>().Except(seen).ToList());
        }
        var actual = seen.Take(expected.Count).Select(shot => KestDir2D.Angle(shot.sceneObject.up, Vector2.up));
        // Whole degrees need the tolerance: four missiles lie 22.5 apart, written as 22.
        Assert.Equal(expected.Select(angle => (float)angle), actual.Select(angle => -angle), (a, b) => MathF.Abs(a - b) < 1);
    }
}
