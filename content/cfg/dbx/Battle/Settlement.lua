-- What a lane battle that has ended gives the player.
require("Battle/Loot")
require("Battle/Report")

QXBattleSettlement = {}

local cjson = require("cjson")

-- Training brings no loot; it is only marked as done.
local tutorialOfMode = { Tutorial = TutorialStateName.Tutorial1, Movie = TutorialStateName.Tutorial2 }

local function Battle(mode, diffcult, id)
    return { mode = mode, diffcult = diffcult, id = id, label = QXUtils.GetMissionStr(mode, diffcult, id) }
end

local function ThisBattle() return Battle(QXBattle.gameMode, QXBattle.diffcult, QXBattle.missionId) end
local function Describe(battle, body) body:Add("mission", Json.Parse(cjson.encode(battle))) end

-- A mission's own drop is sure the first time; so is the station at the end of a chapter, from which the next is reached.
local function PrizesOfMission(battle)
    local prizes, isFirstWin = {}, QX2BattleMain.resultStarOld < 1
    local drop = InfoMissionDrop.GetReward(battle.diffcult, battle.id)
    if drop and (isFirstWin or KestRandom.Value() * 100 < ConfigBattleQXDrop._.MissionDropRewardProb.value) then
        prizes[1] = RewardFactory.CreateFromQuest(drop)
    end
    if isFirstWin and battle.diffcult == 0 and battle.id > 0 and battle.id % QXConst.missionsInChapter == 0 then
        prizes[#prizes + 1] = RewardPlayerPermission("ShuttleStation" .. QXUtils.GetChapterId(battle.id))
    end
    return prizes
end

local function RecordMission(battle, body)
    QXWorldData.missionPass:AS_SetStar(battle.id, battle.diffcult, battle.star, body)
    QXWorldData.missionCounters:AS_Set(QXUtils.GetBigMissionId(battle.mode, battle.diffcult, battle.id), 1, body)
end

--- Reports the win to the server, and returns the rewards.
function QXBattleSettlement.Win()
    local battle, loot = ThisBattle(), QXBattle.loot
    local tutorial = tutorialOfMode[battle.mode]
    if tutorial then
        if not QXWorldData.userState:HasTutorial(tutorial) then DataAPI.UserState_TutorialAdd(tutorial) end
        return {}
    end

    local isMission = battle.mode == "Mission"
    local prizes = isMission and PrizesOfMission(battle) or {}
    table.insert(prizes, 1, RewardPlayerBaseExp(loot.questPlayerBaseExp))
    if battle.mode == "Endless" then table.insert(prizes, EndlessSettlement.Medals(battle.id)) end
    local rewards = Loot.Rewards(loot, 1, loot.questMoneyBase, prizes)
    battle.star = QX2BattleMain.resultStar
    BattleReport.Send("mission.win", rewards, function(body)
        Describe(battle, body)
        loot.dtrlGoodLuckBattleDrop:AS_SetState(body)
        if battle.mode == "Endless" then EndlessSettlement.AddWin(battle.id, body) end
        if isMission then RecordMission(battle, body) end
    end)
    return rewards
end

--- Returns what the player keeps of the loot.
function QXBattleSettlement.Lose()
    local battle, loot = ThisBattle(), QXBattle.loot
    if tutorialOfMode[battle.mode] then return {} end
    local rewards = Loot.Rewards(loot, loot.loseLootFactor, 0)
    BattleReport.Send("mission.lose", rewards, function(body)
        Describe(battle, body)
        loot.dtrlGoodLuckBattleDrop:AS_SetState(body)
    end)
    return rewards
end

--- Who leaves keeps nothing; the server only hears how the battle stood.
function QXBattleSettlement.MissionQuit(diffcult, id, baseLeft, turretLeft)
    if not GameClient.isLoginOK then return end
    local battle = Battle("Mission", diffcult, id)
    battle.baseHp, battle.turretHp = baseLeft, turretLeft
    BattleReport.Send("mission.quit", {}, function(body) Describe(battle, body) end)
end
