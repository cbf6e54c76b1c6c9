-- Offers the stages of Data/Info/UIGuide.xml that have a ShowCondition; of those that are due, the first one in the file.
--   page               where it is offered; without one at home and on the maps
--   playerLevel        the level that the base needs
--   missionPass        a mission that must be won, on the difficulty `difficult`
--   questMainId        a mission that must not be won yet; the stage leads there each time
--   tutorialStateName  recorded as the stage begins, so that a lesson that is broken off never holds the player up again
UIGuideCheck = {}

local function IsOnPage(wanted)
    local page = QXLobbyMain.pageManager.curPageName
    if wanted ~= "" then return page == wanted end
    return page == "Base" or page == "World" or page:find("^Chapter") ~= nil
end

local function IsWayOpen(stage)
    local name = stage.name:match("^Way(.+)")
    if not name then return true end
    local way = Lobby.ways[name]
    return Lobby.Exists(way) and Lobby.LevelOf(way) <= QXWorldData.playerBase.level
end

local function IsDue(stage)
    local when, passes = stage.showCondition, QXWorldData.missionPass
    return when ~= nil and when.isAutoShow and IsOnPage(when.page) and IsWayOpen(stage)
        and QXWorldData.playerBase.level >= when.playerLevel
        and (when.missionPass == 0 or passes:IsPass(when.missionPass, when.difficult))
        and (when.questMainId < 0 or not passes:IsPassNormal(when.questMainId))
        and (when.tutorialStateName == "" or not QXWorldData.userState:HasTutorial(when.tutorialStateName))
end

local function Offer(stage)
    local flag = stage.showCondition.tutorialStateName
    if flag ~= "" then DataAPI.UserState_TutorialAdd(flag) end
    KestModalDialogManager.ExitAllWindow()
    KestUIGuide.Show(stage.name)
end

local function FightFirstBattle()
    local battle = BattleEnterInfo()
    battle.mode, battle.id = "Tutorial", 1
    QXLobbyMain.EnterBattle(battle)
end

function UIGuideCheck.Check()
    if KestUIGuide.isShown then return end

    -- Without the first battle the player has neither his own ship nor his base's skill, which the first mission asks for.
    if not QXWorldData.userState:HasTutorial("T1") then return KestUIGuide.Show("FirstBattleAgain", FightFirstBattle) end
    for _, stage in ipairs(KestUIGuideInfo.stages:ToTable()) do
        if IsDue(stage) then return Offer(stage) end
    end
end

-- The base rises a moment after the page has opened.
local checkedLevel

Lobby.On("Second", function()
    local level = QXWorldData.playerBase.level
    if checkedLevel and level ~= checkedLevel and not LobbyPageManager.InSwitching then UIGuideCheck.Check() end
    checkedLevel = level
end)
