-- Brings the result of a battle to the server exactly once.
-- Each report raises a number that the server keeps. After a new login that number tells whether the report got through.
BattleReport = {}

local counter = "BattleReports"
local pending

local function Send(report)
    report.number = QXWorldData.states:GetInt(counter) + 1
    local body = GameClient.GenReqJson()
    report.write(body)
    for _, reward in ipairs(report.rewards) do reward:AS_ApplyAdd(body) end
    local number = PlayerStateValueSet(counter)
    number.setInt, number.valueInt = true, report.number
    QXWorldData.states:AS_SetValue(number, body)
    GameClient.ANRequestManager:Add(report.event, body):AddRspSucc(function()
        if pending == report then pending = nil end
    end):AddRspFail(function(request)
        -- What the server has refused, it would refuse again.
        if pending == report and request.rspCode > 0 then pending = nil end
    end)
end

--- Gives the player some rewards. `write(body)` applies what else the battle changes, and may be called again after a new login.
function BattleReport.Send(event, rewards, write)
    pending = { event = event, rewards = rewards, write = write, role = DataUser.instance.id }
    Send(pending)
end

--- Runs an action as soon as the server has answered the last report.
function BattleReport.WhenSettled(action)
    StartRoutine(function()
        while pending do coroutine.yield() end
        action()
    end)
end

--- The player's data has just come from the server.
function BattleReport.AfterLogin()
    if not pending then return end
    if pending.role ~= DataUser.instance.id or QXWorldData.states:GetInt(counter) >= pending.number then
        pending = nil
        return
    end
    for _, reward in ipairs(pending.rewards) do reward:Reset() end
    Send(pending)
end

QXBattleSceneMainEvent = { OnGameRecalc = BattleReport.AfterLogin }
