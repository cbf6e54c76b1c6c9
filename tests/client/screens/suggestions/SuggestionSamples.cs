/*
 * Shows the fleet suggestions for a prepared role; Show opens the lobby and asks for the check,
 * which decides by the role what to suggest.
 */
namespace ClientTests;

internal static class SuggestionSamples
{
    [Sample]
    private static void LevelsOnly() => Show(role => Recruit.Prepare(role, level: 5, money: 2000));

    [Sample]
    private static void Parts() => Show(role =>
    {
        Recruit.Prepare(role, QXMsgBoxFleetSuggest.maxShowLevel, money: 0);
        // Two slots are emptied and five parts put in store, numbered 20 to 24, so there is
        // something to fit.
        Recruit.Empty(role, "Gun2");
        Recruit.Empty(role, "Cannon1");
        foreach (var (index, name) in new[] { "Gun", "Gun", "Shield", "PlateLeft", "Reactor" }.Index())
            Recruit.Finds(role, 20 + index, name);
    });

    private static void Show(Action<Json> prepare)
    {
        Lobby.Open(prepare: prepare);
        QXMsgBoxFleetSuggest.CheckAndShow();
        Finger.Run(0.5f);
    }
}
