/*
 * A click makes the drops first and then declares the win to whichever battle objects exist. The
 * flag isUsed allows this once until the button is disabled, and clicks before the battle is
 * initialised do nothing.
 */
namespace Game;

/// <summary>A developer's button that wins the running battle at once, with three drops.</summary>
public sealed class QX2BattleTestWin : Component
{
    private const float fleetWinDelay = 2;

    private bool isUsed;

    protected override void OnStart() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    protected override void OnDisable() => isUsed = false;

    private void OnClick()
    {
        if (isUsed || !QXBattle.initBattleOK) return;
        isUsed = true;
        Drop("Part", isHQ: true);
        Drop("Blueprint", isHQ: false);
        Drop("Blueprint", isHQ: false);
        QX2BattleMain.instance.Living()?.safeBox.GameWin();
        QXBattleCruiseMain.instance.Living()?.safeBox.GameWin(fleetWinDelay);
        // The else belongs to this test alone: scripts are called whenever there is no
        // QXBattleP5v5Main, even if a line above found its battle.
        if (QXBattleP5v5Main.instance != null) QXBattleP5v5Main.instance.safeBox.GameWin(fleetWinDelay);
        else KestLuaClient.Call("BattleTestWin");
    }

    private static void Drop(string category, bool isHQ)
    {
        var count = 1;
        QXBattle.loot?.GetDrop(category, ref count, isHQ);
    }
}
