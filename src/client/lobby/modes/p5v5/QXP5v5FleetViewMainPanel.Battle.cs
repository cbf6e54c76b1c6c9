/*
 * Takes an attack from the button to the battle scene. OnCheckBattle lets WhyNoBattle decide
 * whether a click counts, and OnClickBattle sends the request. A good answer goes to EnterBattle,
 * which leaves both fleets, the enemy and the record's id in the static fields of
 * QXGlobalBattleP5v5 and loads the scene. A failed one goes to OnNoBattle, which either reports
 * the error or takes the attack back.
 */
using KestUI;

namespace Game;

/// <content>The attack on a fleet that the server finds.</content>
public sealed partial class QXP5v5FleetViewMainPanel
{
    private const string battleScene = "QXBattleP5v5";
    private const string battleStart = "P5v5Fleet.BattlePlayStart";

    public bool OnCheckBattle(KestButton button) => BattleChecks.Passes(button, WhyNoBattle());

    public void OnClickBattle(KestButton button)
    {
        if (isInSettle || fleet is not { } attacker) return;
        // Without a request there is no answer to wait for, so this returns before a waiting
        // screen goes up.
        if (attacker.DTRL_BattlePlayStart() is not { } request) return;
        FullScreenBlockController.ShowCommonRspWaitingScreen(request);
        FullScreenBlockController.ShowInputBlockRspWaitingScreen(request);
        request.AddRspSucc(answer => EnterBattle(attacker, answer)).AddRspFail(answer => OnNoBattle(attacker, answer));
        buttonBattle.ClickRspMode_Request(request);
    }

    /// <summary>Null when the fleet may attack; empty when it may not, and the page shows why.</summary>
    private string? WhyNoBattle()
    {
        // The first reason found wins. With 2 battles left the result is null and no price is
        // looked at; with 0 left, the balance decides, and the text of what is lacking is
        // returned.
        if (fleet is null) return "";
        if (BattleChecks.Mode(QXGameMode.P5v5) is { } closed) return closed;
        if (isInSettle) return "";
        if (fleet.GetCurTotalTonnage(QXWorldData.player) > fleet.tonnageLimit) return BattleChecks.Message("TonnageLimit");
        if (!fleet.isPublish || fleet.isEmpty) return "";
        if (fleet.battleCount > 0) return null;
        if (fleet.extraBattleCountCost is not { } price) return BattleChecks.Message("P5v5ExtraBattleCountUseOut");
        return price.CheckBalanceOrPick(out var lack) ? null : lack;
    }

    private static void EnterBattle(DataP5v5Fleet attacker, IKestRequest answer)
    {
        if (answer.dataRsp?["oppFleet"] is not { } opponent)
        {
            GameClient.SetRspDataParseError($"{battleStart}.oppFleet", answer, "no oppFleet field");
            return;
        }
        if (PlayerData.Opponent(player => player.LoadP5v5FleetPVP(opponent)) is not { } enemy) return;
        if (enemy.p5v5Fleets!.Get() is not { } defender)
        {
            GameClient.SetRspDataParseError($"{battleStart}.oppFleet", answer, "no fleet in oppFleet");
            return;
        }
        // These are set before the scene is loaded, and only once the opponent's data has proved
        // complete, so a bad answer leaves the earlier values alone.
        QXGlobalBattleP5v5.player0FleetId = attacker.id;
        QXGlobalBattleP5v5.enemyPlayer = enemy;
        QXGlobalBattleP5v5.player1FleetId = defender.id;
        QXGlobalBattleP5v5.player1UserId = KestJSONObjectReader.ReadStr(opponent, "id");
        QXGlobalBattleP5v5.pvpRecordId = KestJSONObjectReader.ReadStr(answer.dataRsp, "p5v5RecordId");
        ScreenLoading.LoadBattle(battleScene);
    }

    private void OnNoBattle(DataP5v5Fleet attacker, IKestRequest answer)
    {
        // Only "no player matched" undoes the local start and the used battle below; other codes
        // are reported and roll nothing back.
        if (answer.rspCode != RspCode.GameError_PVPNoPlayerMatched)
        {
            GameClient.SetServerRspError(answer.rspCode, battleStart);
            return;
        }
        QXUIUtils.ShowText(RspCodeBasic.GetMsg(answer.rspCode), buttonBattle.sceneObject.uiRect);
        attacker.ASRollback_BattlePlayStart();
        attacker.ASRollback_BattleUse();
    }
}
