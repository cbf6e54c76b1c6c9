/*
 * Checks how a player's global characteristics are filed and found again: by a pattern within a
 * unit's name, by defence type, by exact unit name, in one common list, and as one entry per unit
 * for all others. The GetOrCreate methods return the live list, so adding to it changes what later
 * lookups find.
 */
namespace ClientTests;

public class PlayerGlobalCharsTests
{
    private readonly PlayerGlobalChars chars = new();

    private static Characteristic Hp(float value) => new(DriverCharProvider.inst, CharType.HpAdd, value, CharScope.Global, "", -1, "");

    [Fact]
    public void TheFirstPatternInTheNameCounts()
    {
        chars.GetOrCreateNameMatchChars("Cruiser").Add(Hp(1));
        chars.GetOrCreateNameMatchChars("Human").Add(Hp(2));
        chars.GetOrCreateNameMatchChars("Cruiser").Add(Hp(3));
        // Human_Cruiser contains both patterns, but Cruiser was created first and wins alone, with
        // both its values 1 and 3. Human_Fighter falls to the second pattern.
        Assert.Equal([1, 3], chars.FindNameMatchChars("Human_Cruiser").Select(entry => entry.valueBase));
        Assert.Equal([2], chars.FindNameMatchChars("Human_Fighter").Select(entry => entry.valueBase));
        Assert.Empty(chars.FindNameMatchChars("Alien_Fighter"));
    }

    [Fact]
    public void AUnitHasOneEntryForAllOthers()
    {
        Engine.Restart();
        var (a, b) = (TestUnit.Make(0), TestUnit.Make(0));
        var second = new C4UInfo(C4UType.All, a);
        chars.AddC4UAll(new C4UInfo(C4UType.All, a));
        chars.AddC4UAll(new C4UInfo(C4UType.All, b));
        chars.AddC4UAll(second);
        Assert.Equal([a, b], chars.c4uAll.Select(info => info.unit));
        // The later entry of a unit takes the place of its earlier one, so the order stays a, b.
        Assert.Same(second, chars.c4uAll[0]);
    }

    [Fact]
    public void ClearedIsEmpty()
    {
        chars.commonChars.Add(Hp(1));
        chars.GetDefenceTypeChars(DefenceType.Heavy).Add(Hp(1));
        chars.GetOrCreateUnitNameChars("Human_Base").Add(Hp(1));
        chars.Clear();
        Assert.Empty(chars.commonChars);
        Assert.Empty(chars.GetDefenceTypeChars(DefenceType.Heavy));
        Assert.Empty(chars.FindUnitNameChars("Human_Base"));
    }
}
