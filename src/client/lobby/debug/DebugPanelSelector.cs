namespace Game;

/// <summary>Of the options below it, leaves only those that belong into a released game.</summary>
public sealed class DebugPanelSelector : Component
{
    protected override void OnStart()
    {
        foreach (var option in sceneObject.GetAllInChildren<DebugPanelSelectOption>(inactive: true))
            option.sceneObject.SetActive(option.release);
    }
}

/// <summary>Marks an option of the tester's panel with the builds that have it.</summary>
public sealed class DebugPanelSelectOption : Component
{
    [Authored] public bool release;
}
