-- Brings the result of a battle to the server exactly once, also if the connection breaks or the game is closed.
-- A report stays in a file until it is answered, and each login sends it again. It raises a number that the server keeps,
-- so the server refuses it as stale if it has got through before.
BattleReport = {}

local counter = "BattleReports"
local file, ending = "BattleReport", "j"
local isPending = false

local function Keep(event, body)
    local kept = body:Clone()
    kept:Remove("token")
    KestPersistentFile.Save(file, ending, event .. " " .. kept:ToString())
    isPending = true
end

--- The event and the body of the report that this player has left, if there is one.
local function Kept()
    if not KestPersistentFile.Exists(file, ending) then return end
    local event, text = (KestPersistentFile.Load(file, ending) or ""):match("^(%S+) (.*)$")
    local body = event and Json.Parse(text)
    if body and KestJSONObjectReader.ReadStr(body, "id") == DataUser.instance.id then return event, body end
end

-- What the server has refused, it would refuse again; the codes below 0 say that no answer came.
local function OnEnd(request)
    if request.rspCode < 0 then return end
    KestPersistentFile.Delete(file, ending)
    isPending = false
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
function BattleReport.RepeatTask()
    local event, body = Kept()
    local request
    isPending = event ~= nil
    return LoadTaskSimpleUpdateSync("report", function()
        if not isPending then return LoadTaskSimpleUpdateSync.State_Complete end
        if not request then
            body:Set("token", GameClient.GenReqJson():get_Item("token"))
            request = GameClient.RTRequestManager:StartParallel(event, body):AddRspSucc(OnEnd):AddRspFail(OnEnd)
        elseif request.isRsp then
            GameClient.SetServerRspError(request.rspCode, event)
        end
        return LoadTaskSimpleUpdateSync.State_Doing
    end)
end
