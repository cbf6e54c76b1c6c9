-- Keeps the player's data in step with the clock while the lobby runs: fuel grows, days end, and what has changed is sent.
local Time = Orrery.Time
local ticksPerSecond = 20
local tick, second, minute = -1, -1, -1
local counter = 0

local function RefreshEachSecond() QXWorldData.TimeRefreshPerSecond() end

local function RefreshEachMinute()
    QXWorldData.TimeRefreshOnMinute()
    QXWorldData.TimeRefreshPerMinute()
    QXWorldData.LazyPushScore(true)
end

local function EachSecond()
    Lobby.Try(RefreshEachSecond)
    Lobby.Raise("Second")
    local now = math.floor(os.time() / 60)
    if now == minute then return end
    minute = now
    Lobby.Try(RefreshEachMinute)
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
