-- What a battle of five against five brings: its report to the server, the screens after it, and the prize as its page tells it.
require("UI/ResultScreen")

local cjson = require("cjson")

local function Prizes()
    local prizes = {}
    for i, prize in ipairs(ConfigP5v5._.WinRewards:ToTable()) do prizes[i] = RewardFactory.CreateFromAmountChange(prize) end
    return prizes
end

local function Report(hasWon)
    local fleetId, recordId = QXGlobalBattleP5v5.player0FleetId, QXGlobalBattleP5v5.pvpRecordId
    local rewards = hasWon and Prizes() or {}
    BattleReport.Send(hasWon and "p5v5Fleet.battlePlayWin" or "p5v5Fleet.battlePlayLose", rewards, function(body)
        local fleet = QXWorldData.p5v5Fleets:Get(fleetId)
        if hasWon then fleet:AS_BattlePlayWin(body) else fleet:AS_BattlePlayLose(body) end
        body:Add("p5v5RecordId", Json.Parse(cjson.encode(recordId)))
    end)
    return rewards
end

local function NewScreen(hasWon)
    local screen = ResultScreen.Class(function() return Report(hasWon) end)

    function screen:Describe()
        local opponent = QXUtils.GetP5v5FleetName(QXGlobalBattleP5v5.player1FleetId, QXGlobalBattleP5v5.enemyPlayer)
        self:Tell(KestLocalization.FormatUIType("P5v5", hasWon and "Beaten" or "BeatenBy", opponent), not hasWon)
    end

    function screen:OnBack() self:Leave(function() QXBattleP5v5Main.instance:ReturnToLobby() end) end
    return screen
end

QXBattleP5v5WinUI = NewScreen(true)
QXBattleP5v5LoseUI = NewScreen(false)

function QXBattleP5v5LoseUI:ResultQuit() Report(false) end

P5v5Prize = Lobby.Class()

function P5v5Prize:MC_OnMessage()
    local amounts = {}
    for i, prize in ipairs(Prizes()) do amounts[i] = prize.descInlineIcon end
    Lobby.Write(self.object, KestLocalization.FormatUIType("P5v5", "Prize", table.concat(amounts, "   ")))
end
