-- Who takes a lane: the side that alone has a ship near its capture point.
Lanes = {}

local reach = 300
local rate = 0.1
local player, enemy = 0, 1
local places = {Vector3(-800, 0, 0), Vector3(0, 0, 0), Vector3(800, 0, 0)}

local function IsNear(side, lane)
    return UnitManager.GetNearestUnit(places[lane + 1], side, reach, true, lane, nil) ~= nil
end

function Lanes.Update()
    local battle = QX2BattleMain.instance
    if battle == nil then return end
    for lane = 0, 2 do
        local point = battle.channelCaptures[lane]
        local ours, theirs = IsNear(player, lane), IsNear(enemy, lane)
        if ours == theirs then point:CancelCapture(rate)
        else point:Capture(ours and player or enemy, rate) end
    end
end
