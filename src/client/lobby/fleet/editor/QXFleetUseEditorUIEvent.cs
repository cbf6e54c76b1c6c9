namespace Game;

/// <summary>Stand-in: of the editor for cruise and five-versus-five fleets, only what the widgets of cards ask its script.</summary>
public static class QXFleetUseEditorUIEvent
{
    private const string script = "QXFleetUseEditorUIEventFunction";

    public static bool isValid => KestLuaClient.Invoke<bool>($"{script}.IsValid");

    public static bool IsShowTonnage() => KestLuaClient.Invoke<bool>($"{script}.IsShowTonnage");

    public static bool IsInOtherUse(QX2GenericSource source) =>
        KestLuaClient.Invoke<QX2GenericSource, bool>($"{script}.IsInOtherUse", source);
}
