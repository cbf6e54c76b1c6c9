-- The screens after a won and a lost lane battle. They settle it, show what it brought, and lead back to the lobby.
require("UI/MissionTexts")
require("UI/ResultScreen")

local Write = Lobby.Write
local IsStory = MissionTexts.IsStory
local missed = Color(0.45, 0.52, 0.62, 1)

local function NewScreen(Settle)
    local screen = ResultScreen.Class(Settle)

    function screen:Describe()
        self.window:Find("Ways/Again"):SetActive(IsStory())
        local back = QXBattle.gameMode == "Endless" and "BackToEndless" or "Back"
        Write(self.window:Find("Ways/Back/Text"), KestLocalization.GetUI("BattleResult", back))
        self:ShowMission()
    end

    -- With the number of a mission the lobby opens that one's box.
    function screen:LeaveFor(mission)
        self:Leave(function()
            QXLobbyMain.LeaveBattle(QXBattle.gameMode, mission or QXBattle.missionId, QXBattle.diffcult, mission ~= nil)
        end)
    end

    function screen:OnBack() self:LeaveFor() end
    function screen:OnAgain() self:LeaveFor(QXBattle.missionId) end
    function screen:OnNext() self:LeaveFor(QXBattle.missionId + 1) end
    return screen
end

QX2BattleWinUI = NewScreen(QXBattleSettlement.Win)
QX2BattleLoseUI = NewScreen(QXBattleSettlement.Lose)
QX2BattleLoseUI.sound = QXAudio.BattleLose

local function IsEndOfStory()
    return IsStory() and QXBattle.diffcult == 0 and QXBattle.missionId == QXMissionDefine.misssionCount
end

function QX2BattleWinUI:ShowMission()
    local isFirstBattle = QXBattle.gameMode == "Tutorial"
    Write(self.window:Find("Message"), isFirstBattle and KestLocalization.GetUI("BattleResult", "FirstVictory") or MissionTexts.Title())
    self.window:Find("Dawn"):SetActive(IsEndOfStory())
    self.window:Find("Finale"):SetActive(IsEndOfStory())
    self:ShowStars()
    self:ShowExperience()
    self.window:Find("Ways/Next"):SetActive(IsStory() and QXWorldData.missionPass:IsOpen(QXBattle.missionId + 1, QXBattle.diffcult))
end

function QX2BattleWinUI:ShowStars()
    MissionTexts.Show(self.window)
    -- The fall of the enemy's base wins every mission, whatever its goal was.
    if not QXBattle.eventGameEnd then Write(self.window:Find("Quest0/Text"), KestLocalization.FormatType("QuestType", "DestroyBase", 0)) end
    self.window:Find("Stars"):SetActive(IsStory())
    for i = 0, 2 do
        local won, row = QX2BattleMain.resultQuest[i], self.window:Find("Quest" .. i)
        row:SetActive(IsStory())
        self.window:Find("Stars/Star" .. i .. "/Won"):SetActive(i < QX2BattleMain.resultStar)
        if not won then
            Lobby.Paint(row:Find("Star"), KestResourceManager.instance:LoadAsset_Sprite("GUI/Icon", "StarEmpty"))
            Lobby.Tint(row:Find("Text"), missed)
        end
    end
end

-- The level itself rises in the lobby.
function QX2BattleWinUI:ShowExperience()
    local base, bar = QXWorldData.playerBase, self.window:Find("Experience")
    local rate = base:GetExpLevelUpRate()
    bar:SetActive(#(self.rewards or {}) > 0 and not base.isMaxLevel)
    Orrery.Tweens.Fill(bar:Find("Fill"):Get(Orrery.Image), rate, 1):From(0):Unscaled()
    Write(bar:Find("Text"), rate >= 1 and KestLocalization.GetUI("BattleResult", "LevelUp")
        or KestLocalization.FormatUIType("BattleResult", "Experience", base.level, base:GetExpLevelUpText()))
end

-- The name of the limit that was broken, and its number.
local function LimitBroken()
    if QXBattle.gameTimer > QXBattle.gameTime then return "WinInTime", 0 end
    if not QXBattle.eventGameEnd then return "DestroyBase", 0 end
    return MissionTexts.FirstLimit()
end

-- How far he came, where the enemy came through, and what he could have used.
local function Lessons()
    local battle, points = QX2BattleMain.instance, QXWorldData.talentTech.techPointLeft
    local lessons, lane = { battle:Progress() }, battle:BrokenLane()
    local canResearch = points > 0 and QXWorldData.playerBase.level >= ConfigMisc._.TechOpenLevelCondition.value
    if lane >= 0 then table.insert(lessons, KestLocalization.GetUI("BattleResult", "Lane" .. lane)) end
    table.insert(lessons, canResearch and KestLocalization.FormatUIType("BattleResult", "Research", points)
        or KestLocalization.GetUI("BattleResult", "Advice"))
    return table.concat(lessons, "\n")
end

function QX2BattleLoseUI:ShowMission()
    Write(self.window:Find("Message"), KestLocalization.FormatUIType("DefeatBy", LimitBroken()))
    Write(self.window:Find("Advice"), Lessons())
end
