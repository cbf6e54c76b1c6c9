-- Brings the result of a battle to the server exactly once, also if the connection breaks or the game is closed.
-- A report stays in a file until it is answered, and each login sends it again. It raises a number that the server keeps,
-- so the server refuses it as stale if it has got through before.
BattleReport = {}

local counter = "BattleReports"
local ending = "j"
-- Older versions of the game kept one report for all roles of a device.
local formerFile = "BattleReport"
local isPending = false

-- What the file holds, or should hold: a full disk takes neither it nor, if the server shares that disk, the result itself.
local unanswered

-- Each role has its own, or else the next player's battle would overwrite it. An id comes from outside, a file name mustn't.
local function OwnFile() return "BattleReport-" .. DataUser.instance.id:gsub("%W", "") end

-- A disk that takes nothing more costs the safety, but neither the battle nor the login.
local function Try(change, ...)
    local isDone, message = pcall(change, ...)
    if not isDone then KestLog.Error("The result of a battle can't be kept: " .. tostring(message)) end
end

local function Keep(event, body)
    local kept = body:Clone()
    kept:Remove("token")
    unanswered = event .. " " .. kept:ToString()
    Try(KestPersistentFile.Save, OwnFile(), ending, unanswered)
end

local function Forget(file)
    unanswered = nil
    Try(KestPersistentFile.Delete, file, ending)
end

--- The event and body of a text, if it is a report of this player.
local function Read(text)
    local event, json = (text or ""):match("^(%S+) (.*)$")
    local body = event and Json.Parse(json)
    if body and KestJSONObjectReader.ReadStr(body, "id") == DataUser.instance.id then return event, body end
end

--- The file of the report that this player has left, and if there is one, its event and body.
local function Kept()
    for _, file in ipairs({ OwnFile(), formerFile }) do
        local event, body = Read(KestPersistentFile.Exists(file, ending) and KestPersistentFile.Load(file, ending))
        if event then return file, event, body end
    end
    return OwnFile(), Read(unanswered)
end

-- What a server has taken or judged is over: it would judge the same again. After all other errors the next login tries anew.
local function IsOver(request)
    local code = request.rspCode
    return code == RspCode.Succ or code == RspCode.ClientError or code >= RspCode.GameError
end

--- Gives the player some rewards; `write(body)` applies what else the battle changes.
function BattleReport.Send(event, rewards, write)
    local body = GameClient.GenReqJson()
    write(body)
    for _, reward in ipairs(rewards) do reward:AS_ApplyAdd(body) end
    local number = PlayerStateValueSet(counter)
    number.setInt, number.valueInt = true, QXWorldData.states:GetInt(counter) + 1
    QXWorldData.states:AS_SetValue(number, body)
    Keep(event, body)
    isPending = true
    local file = OwnFile()
    local function OnEnd(request)
        if not IsOver(request) then return end
        isPending = false
        Forget(file)
    end
    GameClient.ANRequestManager:Add(event, body):AddRspSucc(OnEnd):AddRspFail(OnEnd)
end

--- Runs an action as soon as the server has answered the last report.
function BattleReport.WhenSettled(action)
    StartRoutine(function()
        while isPending or not GameClient.isLoginOK do coroutine.yield() end
        action()
    end)
end

--- The task of a login that sends a kept report; it comes before the pulls, which then bring what the report has changed.
--- One that fails again waits for the next login, and this one goes on.
function BattleReport.RepeatTask()
    local file, event, body = Kept()
    local request
    isPending = event ~= nil
    return LoadTaskSimpleUpdateSync("report", function()
        if not isPending then return LoadTaskSimpleUpdateSync.State_Complete end
        if not request then
            body:Set("token", GameClient.GenReqJson():get_Item("token"))
            request = GameClient.RTRequestManager:StartParallel(event, body)
        elseif request.isRsp then
            isPending = false
            if IsOver(request) then Forget(file) end
        end
        return LoadTaskSimpleUpdateSync.State_Doing
    end)
end
