-- Keeps the player's data in step with the clock while the lobby runs: fuel grows, days end, and what has changed is sent.
local Time = Orrery.Time
local ticksPerSecond = 20
local tick, second, minute = -1, -1, -1
local counter = 0

local function RefreshEachSecond() QXWorldData.TimeRefreshPerSecond() end

-- Parts may have come to be rated differently since the server last heard of a fleet, and it chooses opponents by the score.
local function RateFleets()
    for _, list in ipairs({ QXWorldData.cruiseFleets, QXWorldData.p5v5Fleets }) do
        for id = 1, #list.fleets - 1 do
            if list:Has(id) then list:Get(id):CheckScoreChange(true) end
        end
    end
end

local minuteSteps = {
    function()
        QXWorldData.TimeRefreshOnMinute()
        QXWorldData.TimeRefreshPerMinute()
        RateFleets()
    end,
    function() QXWorldData.customUnits:LazyPushScore() end,
    function() QXWorldData.cruiseFleets:DTRL_LazyPushScore(true) end,
    function() QXWorldData.p5v5Fleets:DTRL_LazyPushScore(true) end,
}
local stepsDone = #minuteSteps

-- Each of these may send something, and requests that pile up block the player's clicks.
local function Refresh()
    if not GameClient.isInWaiting then Lobby.Try(RefreshEachSecond) end
    while stepsDone < #minuteSteps and not GameClient.isInWaiting do
        stepsDone = stepsDone + 1
        Lobby.Try(minuteSteps[stepsDone])
    end
end

local function EachSecond()
    Refresh()
    Lobby.Raise("Second")
    local now = math.floor(os.time() / 60)
    if now == minute then return end
    minute = now
    stepsDone = 0
    Lobby.Raise("Minute")
end

function LobbyUpdate()
    local now = math.floor(Time.unscaledNow * ticksPerSecond)
    if now == tick or not GameClient.isLoginOK or not KestNetworkTime.isStateOK then return end
    tick = now
    counter = counter + 1
    if math.floor(tick / ticksPerSecond) ~= second then
        second = math.floor(tick / ticksPerSecond)
        EachSecond()
    end
    -- The last one, so that a mistake in it costs nobody else his turn either.
    QXWorldData.TimeRefresh20PerSecond(counter)
end
