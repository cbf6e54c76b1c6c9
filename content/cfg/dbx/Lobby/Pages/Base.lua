-- The player's home.
BasePage = Lobby.Class()

local starsOfMission = 3
local normal, hard = 0, 1

function BasePage:Init()
    self.tiles = {}
    for _, tile in ipairs(self.object:Find("Ways").children:ToTable()) do
        local name = tile.name
        local exists = Lobby.Exists(Lobby.ways[name])
        tile:SetActive(exists)
        if exists then
            self.tiles[name] = tile
            tile:Find("ToDo"):Get(ToDoTipsPoint):Show(function() return self:IsOpen(name) and Lobby.MarkerOf(name) or ToDoTipsType.None end)
        end
    end
end

function BasePage:EachSecond()
    if self.level ~= QXWorldData.playerBase.level then self:ShowWays() end
end

function BasePage:IsOpen(name)
    return QXWorldData.playerBase.level >= Lobby.LevelOf(Lobby.ways[name])
end

function BasePage:Show()
    self:ShowWays()
    self:ShowFleet()
    self:ShowCampaign()
end

function BasePage:ShowWays()
    self.level = QXWorldData.playerBase.level
    for name, tile in pairs(self.tiles) do
        tile:Find("Icon"):SetActive(self:IsOpen(name))
        tile:Find("Locked"):SetActive(not self:IsOpen(name))
        Lobby.Write(tile:Find("Locked/Level"), KestLocalization.FormatUIType("Home", "Level", Lobby.LevelOf(Lobby.ways[name])))
    end
end

function BasePage:ShowFleet()
    local units = QXWorldData.fleetInUse.units:ToTable()
    for i, ship in ipairs(self.object:Find("Orbit/Fleet").children:ToTable()) do
        local name = units[i] or ""
        ship:SetActive(name ~= "")
        if name ~= "" then Lobby.Paint(ship:Find("Drift/Hull"), IconCacheManager.UnitIcon(name)) end
    end
end

-- The first mission that can be won for the first time: one of the story, and after it one of the hard missions.
local function Front()
    local passes, last = QXWorldData.missionPass, QXMissionDefine.misssionCount
    for difficulty = normal, hard do
        for id = 1, last do
            if passes:IsOpen(id, difficulty) and not passes:IsPass(id, difficulty) then return id, difficulty end
        end
    end
    return last, normal
end

function BasePage:ShowCampaign()
    self.mission, self.difficulty = Front()
    local passes = QXWorldData.missionPass
    local title = passes:IsPass(self.mission, self.difficulty) and KestLocalization.GetUI("Home", "AllWon")
        or KestLocalization.FormatUIType("Home", self.difficulty == hard and "NextHard" or "Next", QXUtils.GetMissionIdStr(self.mission))
    Lobby.Write(self.object:Find("Campaign/Mission"), title)
    Lobby.Write(self.object:Find("Campaign/Stars"),
        KestLocalization.FormatUIType("Home", "Stars", passes:GetTotalStarCount(normal), QXMissionDefine.misssionCount * starsOfMission))
end

function BasePage:OnWay(name)
    local way, place = Lobby.ways[name], self.tiles[name].uiRect
    if GlobalTutorial.TestWindowDisable(name, place) then return end
    if not self:IsOpen(name) then
        return QXUIUtils.Refuse(KestLocalization.FormatSceneType("Msg", "OpenLevelConditionRequire", Lobby.LevelOf(way)), place)
    end
    QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse)
    if way.open then way.open() else Lobby.Show(way.page) end
end

function BasePage:OnBattle()
    if GlobalTutorial.TestWindowDisable("World", self.object:Find("Campaign/Battle").uiRect) then return end
    QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
    local info = BattleEnterInfo()
    info.id, info.diffcult, info.mode = self.mission, self.difficulty, "Mission"
    -- Before the first two missions the officer explains the map, which their box would cover.
    local isExplained = self.difficulty == normal and self.mission <= 2
    Lobby.Show(QXUtils.GetChapterName(self.mission), isExplained and "" or "BattleInfo", info)
end
