-- What a battle of five against five brings: its report to the server, and what the arena's page tells of the prize and the result.
local cjson = require("cjson")

local function Prizes()
    local prizes = {}
    for i, prize in ipairs(ConfigP5v5._.WinRewards:ToTable()) do prizes[i] = RewardFactory.CreateFromAmountChange(prize) end
    return prizes
end

local function Report(hasWon)
    local fleetId, recordId = QXGlobalBattleP5v5.player0FleetId, QXGlobalBattleP5v5.pvpRecordId
    BattleReport.Send(hasWon and "p5v5Fleet.battlePlayWin" or "p5v5Fleet.battlePlayLose", hasWon and Prizes() or {}, function(body)
        local fleet = QXWorldData.p5v5Fleets:Get(fleetId)
        if hasWon then fleet:AS_BattlePlayWin(body) else fleet:AS_BattlePlayLose(body) end
        body:Add("p5v5RecordId", Json.Parse(cjson.encode(recordId)))
    end)
end

-- The result box of the arena's page tells how a battle has ended, so what would be the screen after it only leads there.
local hasRunOut = false

local function NewEnd(hasWon)
    local ending = Lobby.Class()

    function ending:ResultSettlement()
        hasRunOut = not hasWon and QXBattle.gameTimer > QXBattle.gameTime
        Report(hasWon)
    end

    function ending:Show()
        if not hasWon then QXAudioPlayer.PlayOneShot(QXAudio.BattleLose) end
        BattleReport.WhenSettled(function() QXBattleP5v5Main.instance:ReturnToLobby() end)
    end
    return ending
end

QXBattleP5v5WinUI = NewEnd(true)
QXBattleP5v5LoseUI = NewEnd(false)

function QXBattleP5v5LoseUI:ResultQuit()
    hasRunOut = false
    Report(false)
end

-- What the result box says under the opponent: the prize, or why the battle was lost.
P5v5Spoils, P5v5Advice = Lobby.Class(), Lobby.Class()

function P5v5Spoils:OnEnable() self.object:Get(RewardGridListPanel):Show(Prizes()) end

function P5v5Advice:OnEnable()
    local advice = KestLocalization.GetUI("P5v5", "Advice")
    Lobby.Write(self.object, hasRunOut and KestLocalization.GetUI("BattleResult", "TimeOut") .. "\n" .. advice or advice)
end

P5v5Prize = Lobby.Class()

function P5v5Prize:MC_OnMessage()
    local amounts = {}
    for i, prize in ipairs(Prizes()) do amounts[i] = prize.descInlineIcon end
    Lobby.Write(self.object, KestLocalization.FormatUIType("P5v5", "Prize", table.concat(amounts, "   ")))
end
