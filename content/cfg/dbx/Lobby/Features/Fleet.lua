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
