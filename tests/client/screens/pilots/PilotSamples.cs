/*
 * Shows the pilots' seats, one pilot, and the hiring box, with PilotTests opening the page at a
 * given sum of money.
 */
namespace ClientTests;

internal static class PilotSamples
{
    [Sample]
    private static void Seats() => PilotTests.Open(money: 50_000);

    [Sample]
    private static void OfASkill() => PilotTests.Open(money: 300, "SkillsTab", "BaseBigBomb");

    [Sample]
    private static void Pilot()
    {
        PilotTests.Open(money: 50_000);
        Finger.Click("Seat1");
        Finger.Run(0.5f);
    }

    [Sample]
    private static void Hired() => PilotTests.Hire(money: 50_000);

    [Sample]
    private static void HiringUntilOrange()
    {
        PilotTests.Hire(money: 50_000);
        // Both buttons belong to the box that hiring leaves open, so Hire has to come first.
        Finger.Click("MessageBoxDriverCreate/Prev");
        Finger.Click("MessageBoxDriverCreate/Again");
    }
}
