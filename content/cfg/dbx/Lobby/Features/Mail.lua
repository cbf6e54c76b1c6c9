-- Asks for the gifts that a young base earns with its levels; they come by mail.
local askedAt

Lobby.On("GameRecalc", function() askedAt = nil end)

Lobby.On("Second", function()
    local level = QXWorldData.playerBase.level
    -- Requests that pile up block the player's clicks.
    if level == askedAt or GameClient.isInWaiting then return end
    local request = DtrlPlayerStateNewMailGift():Require()
    if request then
        -- Only a heartbeat tells of new mail.
        request:AddRspSucc(function() KestNetworkTime.SyncAtOnce() end)
    else
        askedAt = level
    end
end)

Lobby.ToDo("Base", function() return QXWorldData.HasNewMail() end)
