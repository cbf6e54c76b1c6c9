-- The page of a chapter; its name ends with the chapter's number. Its data is the battle to look at, if any.
require("Lobby/Map/ChapterMap")

ChapterPage = Lobby.Class()

local normal, hard = 0, 1
local battleBox = "BattleInfo"
local mooring = Vector3(0, -400, 0)

local function MenuEntry() return QXLobbyMenu.instance.sceneObject:Find("HardMode") end

function ChapterPage:Init() self.chapter = tonumber(self.object.name:match("%d+")) end
function ChapterPage:ApplyFromBridge(bridge) self.map = ChapterMap.Build(bridge.goWorldObject, self.chapter) end
function ChapterPage:Difficulty() return QXUtils.GetChosenDifficulty(self.chapter) end

-- Hard missions open with the last one of a whole chapter, which one that is still short will never have.
function ChapterPage:HasHardMissions() return self.chapter * QXConst.missionsInChapter <= QXMissionDefine.misssionCount end

function ChapterPage:Show(call)
    local battle = call.data
    if battle and self.map:Has(battle.id) then self:Choose(battle.diffcult) end
    if not QXWorldData.missionPass:IsDifficultModeOpen(self.chapter, hard) then self:Choose(normal) end
    QXSetting.SetHardMode(self:Difficulty() == hard)

    local labels = {}
    MenuEntry():SetActive(self:HasHardMissions())
    if self:HasHardMissions() then
        Lobby.OnClick(MenuEntry(), function() self:OnDifficulty(MenuEntry()) end)
        labels[1] = SPageLabelButtonInfo("Difficulty", function(button) self:OnDifficulty(button.sceneObject) end, nil, QXAudio.None)
    end
    self.page:ShowPageImp(labels, nil, "", nil, call.newOpenOrGoBack)
    self.map:ShowProgress(self:Difficulty())
    self:Focus(battle, call.subLabel == battleBox, call.newOpenOrGoBack)
    if call.subLabel == battleBox then
        -- The box advises by the base's level, which would rise only a second later.
        QXWorldData.playerBase:CheckLevelUp()
        if not UIGuideCheck.IsLessonNext() then QXMsgBoxBattleInfo.ShowSubWindow(battle) end
    end
    QXWorldMapMain.instance:Reload()
    return true
end

-- The view opens at the front or at the mission that was asked for; who only comes back finds it as he left it.
function ChapterPage:Focus(battle, isAskedFor, isNew)
    local front = self.map:Front(self:Difficulty())
    local mission = battle and self.map:Has(battle.id) and battle.id or front
    if not isAskedFor and mission + 1 == front then mission = front end
    local point = self.map:PointOf(mission)
    self.map.object:Find("MotherShip").position = point + mooring
    -- The pirates of every chapter are fought as mission 0.
    local comesBack = (battle and battle.id == 0) or (not battle and not isNew)
    QXWorldMapCamera.current:ChapterFirstFocus(self.chapter, not comesBack, Vector3(0, point.y, 0))
end

function ChapterPage:SetupSubWindow()
    local battle = self.page.data
    if self.page.subWindow == battleBox then
        Scenery.ReopenBox(self.page, function() QXMsgBoxBattleInfo.ShowSubWindow(battle) end)
    end
end

function ChapterPage:Hide()
    if not self.map then return end
    if Alive(self.map.object) then self.map.object:Find("Camera"):Get(QXWorldMapCamera):SaveCameraPos(self.chapter) end
    self.map = nil
    MenuEntry():SetActive(false)

    -- The computer plays harder in the battles of this page only.
    if ScreenLoading.instance.curBattleSceneName == "" then QXSetting.SetHardMode(false) end
end

function ChapterPage:Choose(difficulty)
    if difficulty ~= self:Difficulty() then QXWorldData.chapterDifficultSelect:SetDifficult(self.chapter, difficulty) end
end

function ChapterPage:OnDifficulty(button)
    if not QXWorldData.missionPass:IsDifficultModeOpen(self.chapter, hard) then
        return QXUIUtils.Refuse(KestLocalization.GetScene("Msg", "HardModeLocked"), button.uiRect)
    end
    QXLobbyMenu.instance:OnClickSwitchHardMode()
    self:Choose(QXSetting.isHard and hard or normal)
    QXDifficultChangeEvent.DifficultChange()
    self.map:ShowProgress(self:Difficulty())
    local front = self.map:PointOf(self.map:Front(self:Difficulty()))
    QXWorldMapCamera.current:WorldPosJump(Vector3(0, front.y, 0))
    QXMissionMotherShipMove.Move(front + mooring)
end
