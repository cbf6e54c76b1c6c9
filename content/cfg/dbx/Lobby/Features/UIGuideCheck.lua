-- Offers the stages of Data/Info/UIGuide.xml that have a ShowCondition; of those that are due, the first one in the file.
--   page               where it is offered; without one at home and on the maps
--   playerLevel        the level that the base needs
--   missionPass        a mission that must be won, on the difficulty `difficult`
--   questMainId        a mission that must not be won yet; the stage leads there once after each sign-in, until the player skips it or gets there
--   tutorialStateName  recorded as the stage begins, so that a lesson that is broken off never holds the player up again
UIGuideCheck = {}

-- The level at the last look for a stage; none when that look came while another stage was running.
local checkedLevel
local checkedPage

-- The names of the stages that have begun since the sign-in; those that lead to a mission would else come back with each visit.
local offered

-- Between two battles one lesson is enough; the others wait.
local isTaught
Lobby.On("Awake", function() offered, isTaught = {}, false end)
Lobby.On("Battle", function() isTaught = false end)

-- By what he has learnt there: the missions whose boxes teach the player themselves.
local taughtByBox = { FUUP = 4, SUUP = 6 }

local function WillBoxTeach()
    for flag, mission in pairs(taughtByBox) do
        local passes = QXWorldData.missionPass
        local isNext = passes:IsPassNormal(mission - 1) and not passes:IsPassNormal(mission)
        if isNext and not QXWorldData.userState:HasTutorial(flag) then return true end
    end
    return false
end

local function IsOnPage(wanted)
    local page = QXLobbyMain.pageManager.curPageName
    if wanted ~= "" then return page == wanted end
    return page == "Base" or page == "World" or page:find("^Chapter") ~= nil
end

-- The player may have fitted or sold his spare cannon, or filled its slot, before the lesson on it.
local function HasCannonToFit()
    local cannon = QXWorldData.parts:Find("Cannon", 0)
    local ship = QXWorldData.customUnits:Get(QXWorldData.fleetInUse.customUnits[0], false)
    if not cannon or cannon.isInstalled or not ship then return false end
    for _, slot in ipairs(ship.slots:ToTable()) do
        if slot.name == "Cannon1" and slot.id ~= 0 then return false end
    end
    return true
end

-- The advice before a battle may have raised the whole fleet already.
local function HasShipToRaise()
    local ship = QXWorldData.units:Get(QXWorldData.fleetInUse.units[0])
    return ship ~= nil and ship.level < QXWorldData.playerBase.level
end

-- What a stage points at isn't always there.
local function HasSubject(stage)
    if stage.name == "FirstPart" then return HasCannonToFit() end
    if stage.name == "FirstUpgrade" then return HasShipToRaise() end
    if stage.name == "FirstMail" then return QXWorldData.HasNewMail() end
    local name = stage.name:match("^Way(.+)")
    if not name then return true end
    local way = Lobby.ways[name]
    return Lobby.Exists(way) and Lobby.LevelOf(way) <= QXWorldData.playerBase.level
end

local function IsDue(stage)
    local when, passes = stage.showCondition, QXWorldData.missionPass
    return when ~= nil and when.isAutoShow and IsOnPage(when.page) and HasSubject(stage) and not GameUIGuide.IsDismissed(stage.name)
        and QXWorldData.playerBase.level >= when.playerLevel
        and (when.missionPass == 0 or passes:IsPass(when.missionPass, when.difficult))
        and (when.questMainId < 0 or not passes:IsPassNormal(when.questMainId) and not offered[stage.name])
        and (when.tutorialStateName == "" or not isTaught and not QXWorldData.userState:HasTutorial(when.tutorialStateName) and not WillBoxTeach())
end

local function DueStage()
    for _, stage in ipairs(KestUIGuideInfo.stages:ToTable()) do
        if IsDue(stage) then return stage end
    end
end

-- Whoever has found a way by himself needs no lesson on it.
local function NoteWays()
    if GameClient.isInWaiting then return end
    local pages = QXLobbyMain.pageManager
    for name, way in pairs(Lobby.ways) do
        local isThere = way.page == pages.curPageName or way.window and pages.MDManager:IsInShown(way.window)
        local stage = isThere and KestUIGuideInfo.GetStage("Way" .. name)
        local flag = stage and stage.showCondition.tutorialStateName
        if flag and not QXWorldData.userState:HasTutorial(flag) then return DataAPI.UserState_TutorialAdd(flag) end
    end
end

local function Offer(stage)
    local flag = stage.showCondition.tutorialStateName
    if flag ~= "" then
        isTaught = true
        DataAPI.UserState_TutorialAdd(flag)
    end
    offered[stage.name] = true
    KestModalDialogManager.ExitAllWindow()
    KestUIGuide.Show(stage.name)
end

local function FightFirstBattle()
    local battle = BattleEnterInfo()
    battle.mode, battle.id = "Tutorial", 1
    QXLobbyMain.EnterBattle(battle)
end

local function IsFleet(page) return page ~= nil and page:find("^Fleet") ~= nil end

-- Who has just arranged his fleet for a mission is not led away from its box.
local function IsAboutToFight(lastPage)
    local page = QXLobbyMain.pageManager.curPage
    return IsFleet(lastPage) and page ~= nil and page.subWindow == "BattleInfo"
end

--- For a page that is just opening: whether a lesson will take the player on at once, so that a box would only flash up.
function UIGuideCheck.IsLessonNext()
    return not KestUIGuide.isShown and not IsFleet(checkedPage) and DueStage() ~= nil
end

function UIGuideCheck.Check()
    local lastPage = checkedPage
    checkedPage = QXLobbyMain.pageManager.curPageName
    isTaught = isTaught or KestUIGuide.isShown
    checkedLevel = not KestUIGuide.isShown and QXWorldData.playerBase.level or nil
    if not checkedLevel or IsAboutToFight(lastPage) then return end

    -- Without the first battle the player has neither his own ship nor his base's skill, which the first mission asks for.
    if not QXWorldData.userState:HasTutorial(TutorialStateName.Tutorial1) then return KestUIGuide.Show("FirstBattleAgain", FightFirstBattle) end
    local stage = DueStage()
    if stage then Offer(stage) end
end

local function IsAtRest()
    local pages = QXLobbyMain.pageManager
    return pages.curPage ~= nil and not LobbyPageManager.InSwitching
        and not KestModalDialogManager.inModel and pages.MDManager.callStack.Count == 0
end

-- The base rises a moment after its page has opened, and a stage can end after the page has changed.
Lobby.On("Second", function()
    NoteWays()
    if checkedLevel ~= QXWorldData.playerBase.level and IsAtRest() then UIGuideCheck.Check() end
end)
