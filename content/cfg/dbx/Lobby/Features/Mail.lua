-- Asks for the gifts that a young base earns with its levels; they come by mail.
local askedAt

-- Many fast fights at once can carry a base past the levels in which Require still asks for the last gift.
local lastBeginnersLevel, giftsBeforeLast = 20, 5

local function RequireGift(level)
    local gift = DtrlPlayerStateNewMailGift()
    local isLastMissed = level > lastBeginnersLevel and gift.curLevel == giftsBeforeLast
    return isLastMissed and DataAPI.NewUserMailGift_Require(gift) or gift:Require()
end

Lobby.On("GameRecalc", function() askedAt = nil end)

Lobby.On("Second", function()
    local level = QXWorldData.playerBase.level
    -- Requests that pile up block the player's clicks.
    if level == askedAt or GameClient.isInWaiting then return end
    local request = RequireGift(level)
    if request then
        -- Only a heartbeat tells of new mail.
        request:AddRspSucc(function() KestNetworkTime.SyncAtOnce() end)
    else
        askedAt = level
    end
end)

Lobby.ToDo("Base", function() return QXWorldData.HasNewMail() end)
