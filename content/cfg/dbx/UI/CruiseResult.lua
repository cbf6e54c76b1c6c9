-- What a battle of a patrol brings: its report to the server, and the screens after it.
require("UI/ResultScreen")

local cjson = require("cjson")
local won, lost = 2, 3

--- `count(fleet, body)` adds what the fleet has gained.
local function Report(state, rewards, count)
    local fleetId, recordId = QXGlobalBattleCruise.player0FleetId, QXGlobalBattleCruise.pvpRecordId
    BattleReport.Send(state == won and "cruiseFleets.battlePlayWin" or "cruiseFleets.battlePlayLose", rewards, function(body)
        local fleet = QXWorldData.cruiseFleets:Get(fleetId)
        fleet:AS_BattlePlaySet(state, body)
        body:Add("pvpRecordId", Json.Parse(cjson.encode(recordId)))
        if count then count(fleet, body) end
    end)
    return rewards
end

local function Win()
    local loot = QXBattle.loot
    local medals = ConfigCruise._.WinPointRewardList[QXBattle.diffcult].value
    local prizes = { RewardPlayerBaseExp(loot.questPlayerBaseExp), RewardPlayerItem("CruiseWinPoint", medals) }
    return Report(won, Loot.Rewards(loot, 1, loot.questMoneyBase, prizes), function(fleet, body)
        fleet:AS_WinCountAdd(1, body)
        fleet:AS_WinPointAdd(medals, body)
        loot.dtrlGoodLuckBattleDrop:AS_SetState(body)
    end)
end

local function Lose()
    local loot = QXBattle.loot
    return Report(lost, Loot.Rewards(loot, loot.loseLootFactor, 0), function(_, body) loot.dtrlGoodLuckBattleDrop:AS_SetState(body) end)
end

local function NewScreen(Settle)
    local screen = ResultScreen.Class(Settle)

    function screen:Describe()
        local enemy = QXGlobalBattleCruise.enemyInfo
        local name = QXUtils.GetCruiseFleetName2l(enemy.player.cruiseFleets:Get(enemy.fleetId), enemy.player)
        self:Tell(name, Settle == Lose)
    end

    function screen:OnBack() self:Leave(function() QXBattleCruiseMain.instance:ReturnToLobby() end) end
    return screen
end

QXBattleCruiseWinUI = NewScreen(Win)
QXBattleCruiseLoseUI = NewScreen(Lose)
QXBattleCruiseLoseUI.sound = QXAudio.BattleLose

--- Who leaves keeps nothing.
function QXBattleCruiseLoseUI:ResultQuit() Report(lost, {}) end
