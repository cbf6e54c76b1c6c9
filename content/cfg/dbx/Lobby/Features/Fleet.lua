-- The player's ships: their models are built ahead, a few in each frame, and a marker tells when one can be unlocked.
Lobby.On("GameRecalc", function()
    QXWorldData.player.sourceMainPlayerList:Start(LoginTaskAsyncResultWait(), "")
end)

-- The first battle earns the player his first ship, which he would else get only with his next login.
Lobby.On("GoBack", function()
    if not GameClient.isLoginOK or QXWorldData.customUnits.count > 0 then return end
    QXWorldData.customUnits:Check(true)
    QXWorldData.player:LoadSourceList()
end)

Lobby.ToDo("FleetView", function() return QXWorldData.units:HasReady() end)

-- A ship of the fleet whose stat points have not all been given marks the shipyard.
Lobby.ToDo("UnitEditor", function()
    local catalogue, ships = QXWorldData.player.sourceList, QXWorldData.fleetInUse.customUnits
    for slot = 0, #ships - 1 do
        local entry = ships[slot] > 0 and catalogue:GetCustomUnitSource(ships[slot])
        local growth = entry and entry.unit and entry.unit.statPointGrowth
        if growth and growth.freeLeft > 0 then return true end
    end
end)
