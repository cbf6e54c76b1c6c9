/*
 * Shows one command's name and hands clicks to the console panel. KestLogCommandButtonList calls
 * Init to give a button its command, and Park to hide one it has no command for.
 */
namespace Game;

/// <summary>Runs one command, or begins to type it.</summary>
public class KestLogCommandButton : Component
{
    private const string objectName = "CmdButton";

    [Authored] public Text? textTitle;
    [Authored] public Color colorDefault = new(209 / 255f, 244 / 255f, 1);
    [Authored] public Button? button;

    public void Init(KestLogCommandMainPanel mainPanel, string command)
    {
        name = $"{objectName}.{command}";
        sceneObject.SetActive(true);
        var count = KestLogCommand.GetParamCount(command);
        var color = KestLogCommand.GetColor(command);
        // A command that takes two texts reads "name (2)".
        textTitle!.text = count > 0 ? $"{command} ({count})" : command;
        // Alpha 0 stands for no colour of its own, as commands registered without one hold
        // Color.clear.
        textTitle.color = color.a > 0 ? color : colorDefault;
        button!.clicked.Set(() => mainPanel.ClickCmdButton(command));
    }

    internal void Park()
    {
        name = objectName;
        sceneObject.SetActive(false);
    }
}
