-- What a login consists of. The game client runs these tasks in their order, each time that it logs in.
GameLoader = {}

-- Custom units are made of parts, so the parts come first.
local pagedLists = { "parts", "genericUnits", "customUnits" }

local function Step(name, action)
    return LoadTaskSimpleSync(name, function()
        action()
        return true
    end)
end

local function WaitUntil(name, isReady)
    return LoadTaskSimpleUpdateSync(name, function()
        return isReady() and LoadTaskSimpleUpdateSync.State_Complete or LoadTaskSimpleUpdateSync.State_Doing
    end)
end

local function Envelope()
    return GameClient.GenReqJson()
end

local function TakeMainPull(pull)
    QXWorldData.OnDataPulling(pull)
    QXWorldData.passState:FillData(pull)
end

-- A list has to arrive whole: the repairs after the login would delete from the server the designs whose parts are missing.
local function AddPagedPull(queue, socket, list)
    local arrived = 0
    local pull = LoadTaskCursorRequest(socket, "dataPull." .. list, Envelope, function(page)
        local entries = page.dataRsp:get_Item(list)
        if entries then arrived = arrived + entries.count end
        QXWorldData.OnDataPullingCursor(page)
    end)
    queue:AddTask(pull)
    queue:AddTask(LoadTaskSimpleSync("all " .. list, function() return arrived == pull.size end))
end

local function AddPulls(queue, socket)
    queue:AddTask(Step("fillStart", QXWorldData.OnDataFillStart))
    for _, list in ipairs(pagedLists) do AddPagedPull(queue, socket, list) end
    queue:AddTask(LoadTaskRequest(socket, "dataPull.main", Envelope, TakeMainPull))
    queue:AddTask(Step("fillEnd", QXWorldData.OnDataFillEnd))
end

local function Finish()
    UserAPI.DataComplete()
    -- Only the regular heartbeat tells of new mail and attacks.
    KestNetworkTime.SyncAtOnce()
end

function GameLoader.Login(queue)
    local socket = GameClient.IOClient
    QXWorldData.Init()
    queue:AddTask(UserAPI.Login_Task(socket))
    -- The first login begins while the tables are still loading, and the player's data can't be read without them.
    queue:AddTask(WaitUntil("tables", function() return Common.configLoaded end))
    queue:AddTask(KestNetworkTime.InitTask())
    AddPulls(queue, socket)
    queue:AddTask(WaitUntil("clock", function() return KestNetworkTime.isStateOK end))
    queue:AddTask(LoadTaskSimpleSync("dataLoaded", function() return QXWorldData.OnDataLoaded() end))
    queue:AddTask(Step("catalogue", function() QXWorldData.player:LoadSourceList() end))
    queue:AddTask(Step("finish", Finish))
end
