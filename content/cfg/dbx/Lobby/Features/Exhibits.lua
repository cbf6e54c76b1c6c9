-- Builds the models of the player's ships ahead, a few in each frame, so that the fleet's pages open at once.
Lobby.On("GameRecalc", function()
    QXWorldData.player.sourceMainPlayerList:Start(LoginTaskAsyncResultWait(), "")
end)
