-- The galaxy. With the data "BattlePirateInfo" it opens at the box of the pirates.
require("Lobby/Map/Scenery")

WorldPage = Lobby.Class()

local pirateBox = "BattlePirateInfo"

function WorldPage:ApplyFromBridge(bridge)
    self.map = bridge.goWorldObject
    Scenery.AddStars(self.map, self.map:Find("Camera"):Get(QXWorldMapCamera).worldYEnd)
end

function WorldPage:Show(call)
    self.page:ShowPageImp(nil, nil, "", nil, call.newOpenOrGoBack)
    local stars = QXWorldData.missionPass:GetTotalStarCount(0)
    Scenery.ShowTitle(self.map, KestLocalization.GetUI("Map", "Galaxy"), stars, QXMissionDefine.misssionCount)

    local pirates = call.data == pirateBox and BattleEnterInfo() or nil
    if pirates then pirates.mode = "Pirate" end
    QXWorldMapCamera.current:WorldFirstFocus(pirates)
    if pirates then QXWorldMapPirate.ShowMsgBox() end
    if call.subLabel == "BattleTutorialInfo" then QXMsgBoxBattleTutorialInfo.ShowSubWindow(call.data) end
    return true
end

function WorldPage:SetupSubWindow()
    if self.page.data == pirateBox then Scenery.ReopenBox(self.page, QXWorldMapPirate.ShowMsgBox) end
end
