-- The player's ships: their models are built ahead, a few in each frame, and a marker tells when one can be unlocked.
Lobby.On("GameRecalc", function()
    QXWorldData.player.sourceMainPlayerList:Start(LoginTaskAsyncResultWait(), "")
end)

Lobby.ToDo("FleetView", function() return QXWorldData.units:HasReady() end)
