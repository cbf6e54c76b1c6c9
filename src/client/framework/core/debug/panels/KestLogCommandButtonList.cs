/*
 * Fills a container with one button per command, copying the pattern when there are too few and
 * parking those left over, so that buttons are reused and not destroyed. The pattern must be the
 * container's first child.
 */
namespace Game;

/// <summary>Buttons for commands; the first one is the hidden pattern of the others.</summary>
public class KestLogCommandButtonList : Component
{
    [Authored] public KestLogCommandButton? goButtonPrototype;
    [Authored] public ScrollView? scrollRect;
    [Authored] public SceneObject? tfButtonList;

    /// <summary>Shows the commands of the quick path, or all.</summary>
    public void UpdateList(KestLogCommandMainPanel mainPanel, bool quickPath)
    {
        if (goButtonPrototype == null || tfButtonList == null)
        {
            EngineLog.Info(
                $"KestLogCommandButtonList: {(goButtonPrototype == null ? nameof(goButtonPrototype) : nameof(tfButtonList))} is missing");
            return;
        }
        var names = quickPath ? KestLogCommand.GetQuickPathCommands() : KestLogCommand.GetAllCommands();
        while (tfButtonList.children.Count <= names.Count) SceneObject.Instantiate(goButtonPrototype, tfButtonList);
        // Child 0 is the pattern, so child i shows name i - 1. With 3 names, children 1 to 3 are
        // filled, and a fourth from an earlier, longer list is parked.
        for (var i = 1; i < tfButtonList.children.Count; i++)
        {
            var button = tfButtonList.children[i].Get<KestLogCommandButton>()!;
            if (i <= names.Count) button.Init(mainPanel, names[i - 1]);
            else button.Park();
        }
        // Only the full list resets its scroll position; the quick path leaves it alone.
        if (!quickPath && scrollRect != null) scrollRect.normalizedPosition = Vector2.zero;
    }
}
