/*
 * Turns one shared Random into arguments for the moves, from plain numbers up to whole lists of
 * rewards and costs. The larger makers are built from the small ones, so each call uses up throws
 * and shifts all later results; with the same seed and the same order of calls a run repeats
 * itself. Prices now and then exceed what a player can own, which puts refusals to the test as
 * well.
 */
using static Game.QXWorldData;

namespace ClientTests;

/// <summary>Chooses the arguments of operations by chance: mostly what the player has and can pay, now and then more.</summary>
internal sealed class Whims(Random dice)
{
    private static readonly string[] itemNames = [PlayerItemName.FuelBox, PlayerItemName.MoneyToken, "MaterialMetal"];

    /// <summary>
    /// Runs from 1 to most, both included, whereas Below runs from 0 to count - 1. Next leaves out
    /// its upper bound, hence the + 1.
    /// </summary>
    internal int Upto(int most) => dice.Next(1, most + 1);
    internal int Below(int count) => dice.Next(count);
    internal bool Coin() => dice.Next(2) == 0;
    internal string Word() => $"w{dice.Next(1_000_000)}";

    /// <summary>
    /// An empty sequence gives default, which is null for a class but 0 for a number. The copy to a
    /// list makes the count and the choice use the same elements.
    /// </summary>
    internal T? Any<T>(IEnumerable<T> things) => things.ToList() is { Count: > 0 } all ? all[dice.Next(all.Count)] : default;
    /// <summary>
    /// Sorting by random keys shuffles the things, so the one to three taken are different
    /// elements; a shorter sequence gives fewer, an empty one none.
    /// </summary>
    internal List<T> Some<T>(IEnumerable<T> things) => [.. things.OrderBy(_ => dice.Next()).Take(Upto(3))];

    /// <summary>A price; one in twenty-five is beyond every purse.</summary>
    internal int Price(int usual) => dice.Next(25) == 0 ? 100_000_000 : Upto(usual);

    internal AccountChange Money() => new(Coin() ? AccountType.Money : AccountType.Bill, Price(20));
    internal AccountChange Income() => new((AccountType)Below(4), Upto(500));
    internal PlayerItemChange Item() => new(Any(itemNames)!, Price(2));
    internal AmountChange Amount() => AmountChange.Create(AmountClazz.PlayerItem, Any(itemNames)!, Price(2));
    internal string State() => Any(["EndlessBestLevel", "GoodLuckN_Chest_Part", "GoodLuckN_Chest_Specify"])!;
    internal PlayerStateValueSet StateSet() => new(State()) { setInt = true, valueInt = Below(3), setStr = Coin(), valueStr = Word() };

    /// <summary>The few that gain and spend blueprints, so that both meet in one request.</summary>
    internal DataGenericUnitEx Ship() => units.allUnitArray[Below(3)];

    /// <summary>
    /// Changes and returns the very driver it is given; only without one does it make a new driver.
    /// </summary>
    internal DataDriver Pilot(DataDriver? retrained = null)
    {
        var pilot = retrained ?? new DataDriver();
        pilot.name = Coin() ? "Skill" : "SkillCritProbAdd";
        pilot.quality = Below(3);
        pilot.level = 1;
        return pilot;
    }

    internal List<IReward> Rewards() => [.. Enumerable.Range(0, Upto(6)).Select(_ => Reward())];
    internal ConsumeList Costs() => [.. Enumerable.Range(0, Upto(3)).Select(_ => Cost())];

    /// <summary>
    /// Of twelve throws, 1 and 2 both give items, and 10 and 11 fall through to a random part, so
    /// these two kinds come twice as often as each of the others.
    /// </summary>
    internal IReward Reward() => Below(12) switch
    {
        0 => new RewardAccount((AccountType)Below(4), Upto(500)),
        1 or 2 => new RewardPlayerItem(Any(itemNames)!, Upto(9)),
        3 => new RewardPlayerCollection(Coin() ? "Relic.Core" : $"Relic.{Below(3)}", Upto(5)),
        4 => new RewardBlueprint(Ship().name, Upto(9)),
        5 => new RewardPlayerRenown("Navy", Upto(40)),
        6 => new RewardPlayerPermission($"Affix_Level{Upto(3)}"),
        7 => new RewardPlayerBaseExp(Upto(50)),
        8 => new RewardPassPoint(Upto(9)),
        9 => Coin() ? new RewardCustomUnit("Human_Mini1") : new RewardPart().Init_Special("MF_Mini"),
        _ => new RewardPart().Init_Random(Below(7), cLevel: 30, star: Below(3)),
    };

    /// <summary>
    /// The permission is asked for in the amount of 1, while the other costs go through Price and
    /// can be beyond the player's means.
    /// </summary>
    private IConsume Cost() => Below(5) switch
    {
        0 => new ConsumeAccount(AccountType.Money, Price(50)),
        1 => new ConsumePlayerCollection("Relic.Core", Price(2)),
        2 => new ConsumeBlueprint(Ship().name, Price(2)),
        3 => new ConsumePlayerPermission("Affix_Level1", 1),
        _ => new ConsumePlayerItem(Any(itemNames)!, Price(2)),
    };
}
