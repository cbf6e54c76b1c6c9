-- The player's home.
BasePage = Lobby.Class()

local starsOfMission = 3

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

function BasePage:ShowCampaign()
    local passes, last = QXWorldData.missionPass, QXMissionDefine.misssionCount
    self.mission = 1
    while self.mission < last and passes:IsPassNormal(self.mission) do self.mission = self.mission + 1 end
    local title = passes:IsPassNormal(self.mission) and KestLocalization.GetUI("Home", "AllWon")
        or KestLocalization.FormatUIType("Home", "Next", QXUtils.GetMissionIdStr(self.mission))
    Lobby.Write(self.object:Find("Campaign/Mission"), title)
    Lobby.Write(self.object:Find("Campaign/Stars"),
        KestLocalization.FormatUIType("Home", "Stars", passes:GetTotalStarCount(0), last * starsOfMission))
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
    info.id, info.mode = self.mission, "Mission"
    -- Before the first two missions the officer explains the map, which their box would cover.
    Lobby.Show(QXUtils.GetChapterName(self.mission), self.mission > 2 and "BattleInfo" or "", info)
end
