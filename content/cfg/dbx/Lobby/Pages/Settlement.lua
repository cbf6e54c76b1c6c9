-- Tells in the empty rows of the settlements' page how each is won.
SettlementPage = Lobby.Class()

local missionsAtPlanet = 3

local function ConditionOf(settlement)
    local planet = KestLocalization.GetScene("M" .. math.floor(settlement.missionId / missionsAtPlanet))
    return KestLocalization.FormatUIType("Settlements", "Condition", QXUtils.GetMissionIdStr(settlement.missionId), planet)
end

function SettlementPage:Show()
    for i, settlement in ipairs(QXWorldData.settlement.settlements:ToTable()) do
        Lobby.Write(self.object:Find("Panel/Table/Record" .. i .. "/Condition"), settlement.isOn and "" or ConditionOf(settlement))
    end
end
