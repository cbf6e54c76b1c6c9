namespace Game;

/// <summary>A developer's button that wins the running battle at once, with three drops.</summary>
public sealed class QX2BattleTestWin : Component
{
    private bool isUsed;

    protected override void OnStart() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    protected override void OnDisable() => isUsed = false;

    private void OnClick()
    {
        if (isUsed) return;
        isUsed = true;
        QX2BattleMain.instance.Living()?.safeBox.GameWin();
        KestLuaClient.Call("BattleTestWin");
    }
}
