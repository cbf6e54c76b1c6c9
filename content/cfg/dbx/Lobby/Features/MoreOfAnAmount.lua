-- Where the plus beside an amount of the currency bar leads: to the column of the shop that sells it.
AccountItemAddGoto = {}

local columns = { Fuel = "Supplies", Money = "Supplies", FuelBox = "Supplies", FastFightToken = "Supplies", DriverSlotKey = "Supplies" }

function AccountItemAddGoto.IsShow(class, name)
    return columns[name] ~= nil
end

function AccountItemAddGoto.Do(class, name)
    local tank = QXWorldData.playerInfo
    if name == "Fuel" and tank.fuel < tank.maxFuel and QXWorldData.items:get_Item("FuelBox") > 0 then
        QXUIUtils.UseFuelBoxes(nil)
        return Lobby.RefreshPage()
    end
    if GlobalTutorial.TestWindowDisable("Shop", QXAccountStatePanel.instance.sceneObject.uiRect) then return end
    QXAudioPlayer.PlayOneShot(QXAudio.UIMenuSwitch)
    local page = LobbyPageManager.CurPage
    local shop = KestLua.KestLuaClassBridge.GetComponent(page.sceneObject, "ShopPage")
    if not shop then return Lobby.Show("ShopVisit", columns[name]) end
    if shop.column == columns[name] then return QXUIUtils.ShowText(KestLocalization.GetUI("ShopPage", "SoldHere"), nil) end
    page:Show(columns[name], nil, false)
end
