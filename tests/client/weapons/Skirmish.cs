namespace ClientTests;

/// <summary>A small fight in the middle of a quiet mission, against targets that neither move nor fire nor fall.</summary>
internal static class Skirmish
{
    internal const int lane = 1;
    private const int tough = 1_000_000;

    internal static void Begin()
    {
        MissionBattle.BeginQuiet();
        MissionBattle.Run(3);
    }

    /// <param name="forward">How far it is from the middle of the field, in its direction of travel.</param>
    internal static QXUnitAI Send(int player, string name, float forward, float x = 0, string? aiName = null)
    {
        var ai = LaneBattle.Send(player, name, lane, 0, aiName: aiName);
        ai.unit.ResetPosition(new Vector3(x, player == 0 ? forward : -forward), player * 180);
        return ai;
    }

    /// <summary>A target without a shield.</summary>
    internal static Unit Dummy(int player, float forward, float x = 0, string name = "Alien_Assassin")
    {
        var unit = Send(player, name, forward, x, nameof(QXUnitAI_Stone)).unit;
        unit.skillList.Free();
        unit.curHp = unit.hp = tough;
        return unit;
    }

    internal static bool IsHurt(Unit unit) => unit.curHp < unit.hp || (unit.shield != null && unit.shield.curHp < unit.shield.hp);

    /// <summary>False when the time runs out first.</summary>
    internal static bool RunUntil(Func<bool> isSo, float seconds)
    {
        for (var time = 0f; time < seconds && !isSo(); time += MissionBattle.frame) Engine.Frame(MissionBattle.frame);
        return isSo();
    }

    /// <summary>Ends all ships, and tells whether every shot has then come back to its pool.</summary>
    internal static bool Clear()
    {
        QXBattle.gameTimer = 10;
        bool IsClear()
        {
            foreach (var unit in UnitManager.allUnits.Where(unit => unit.sceneObject.Get<QXUnitAI>() != null).ToArray()) unit.Die();
            return BulletManager.manager!.sceneObject.Find("List")!.children.Count == 0;
        }
        var isClear = RunUntil(IsClear, 12);
        MissionBattle.Run(0.5f);
        return isClear;
    }
}
