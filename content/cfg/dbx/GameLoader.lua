-- What a login consists of. The game client runs these tasks in their order, each time that it logs in.
-- Open screens go on reading the player's old data until all replies are there; the new data then takes its place within one frame.
require("Battle/Report")

GameLoader = {}

-- Custom units are made of parts, so the parts come first.
local pagedLists = { "parts", "genericUnits", "customUnits" }

-- Without one of these, the repairs after the login would take the player for a new one, and tell the server so.
local mainFields = {
    "account", "playerBase", "playerInfo", "fleetInUse", "playerItems", "playerStates", "playerPermissions", "talentTech", "missionPass",
    "cruiseFleets", "p5v5Fleets", "userState",
}

local function Envelope()
    return GameClient.GenReqJson()
end

-- A list has to arrive whole: the repairs after the login would delete from the server the designs whose parts are missing.
local function AddPagedPull(queue, socket, list, pages)
    local arrived = 0
    local pull = LoadTaskCursorRequest(socket, "dataPull." .. list, Envelope, function(page)
        local entries = page.dataRsp:get_Item(list)
        if entries then arrived = arrived + entries.count end
        pages[#pages + 1] = page.dataRsp
    end)
    queue:AddTask(pull)
    queue:AddTask(LoadTaskSimpleSync("all " .. list, function() return arrived == pull.size end))
end

local function AddMainPull(queue, socket, replies)
    queue:AddTask(LoadTaskRequest(socket, "dataPull.main", Envelope, function(pull)
        for _, field in ipairs(mainFields) do assert(pull.dataRsp:Has(field), "there is no " .. field) end
        replies.main = pull
    end))
end

local function Fill(replies)
    QXWorldData.Init()
    QXWorldData.user:Rsp_Login(replies.login.dataRsp)
    QXWorldData.OnDataFillStart()
    for _, page in ipairs(replies.pages) do QXWorldData.OnDataPullingSegment(page) end
    QXWorldData.OnDataPulling(replies.main)
    QXWorldData.passState:FillData(replies.main)
    QXWorldData.OnDataFillEnd()
end

local function Swap(replies)
    -- The first login begins while the tables are still loading, and the player's data can't be read without them.
    if not Common.configLoaded or not KestNetworkTime.isStateOK then return LoadTaskSimpleUpdateSync.State_Doing end
    Fill(replies)
    -- What couldn't be read has been reported, which fails the login.
    if not GameClient.isClientSideNoError then return LoadTaskSimpleUpdateSync.State_Complete end
    if not QXWorldData.OnDataLoaded() then return LoadTaskSimpleUpdateSync.State_Error end
    QXWorldData.player:LoadSourceList()
    UserAPI.DataComplete()
    -- Only the regular heartbeat tells of new mail and attacks.
    KestNetworkTime.SyncAtOnce()
    return LoadTaskSimpleUpdateSync.State_Complete
end

function GameLoader.Login(queue)
    local socket = GameClient.IOClient
    local replies = { login = UserAPI.Login_Task(socket), pages = {} }
    if not QXWorldData.user then QXWorldData.Init() end
    -- No action may build on the old data, and no news of the server may start one.
    QXWorldData.Clear()
    QXWorldData.Free()
    queue:AddTask(replies.login)
    queue:AddTask(KestNetworkTime.InitTask())
    queue:AddTask(BattleReport.RepeatTask())
    for _, list in ipairs(pagedLists) do AddPagedPull(queue, socket, list, replies.pages) end
    AddMainPull(queue, socket, replies)
    queue:AddTask(LoadTaskSimpleUpdateSync("swap", function() return Swap(replies) end))
end
