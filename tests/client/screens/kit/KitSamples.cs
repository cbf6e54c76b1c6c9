/*
 * Pictures the building blocks of screens on a bare stage, apart from any page of the game.
 * Controls, lists and styles come from templates kept beside these tests, while the two message
 * boxes are the game's own and take real texts from its localization.
 */
namespace ClientTests;

/// <summary>The parts that screens are built of.</summary>
internal static class KitSamples
{
    [Sample] private static void Controls() => Show("Controls");
    [Sample] private static void Lists() => Show("Lists");
    [Sample] private static void Styles() => Show("Styles");

    [Sample]
    private static void Question()
    {
        Stage.Begin();
        var message = KestLocalization.GetUI("QuitBattle", "Message");
        KestModalDialogManager.ShowWindow_MessageBoxYesNo()!.ShowMsgWithText(message);
    }

    [Sample]
    private static void Message()
    {
        Stage.Begin();
        var message = KestLocalization.GetUI("Option", "LanguageResetApp");
        KestModalDialogManager.ShowWindow_MessageBoxOK()!.ShowMsgWithText(message);
    }

    private static void Show(string template)
    {
        Stage.Begin();
        // The templates are not part of the game's content, so their folder has to be opened as a
        // further source before the stage can find them by name.
        Assets.Open(new FolderSource(Path.Combine(Content.folder, "../tests/client/screens/kit")));
        Stage.Show(template);
    }
}
