-- Who takes a lane: the side that alone has a ship near its capture point.
require("Battle/Sides")

Lanes = {}

local reach = 300
local captureRate = 0.1

local places = {}
for i, x in ipairs(QXConst.battleQXmoveChannelPosX:ToTable()) do places[i] = Vector3(x, 0, 0) end

local function IsNear(side, lane)
    return UnitManager.GetNearestUnit(places[lane + 1], side, reach, true, lane, nil) ~= nil
end

function Lanes.Update()
    local battle = QX2BattleMain.instance
    if battle == nil then return end
    for lane = 0, #places - 1 do
        local point = battle.channelCaptures[lane]
        local ours, theirs = IsNear(Sides.player, lane), IsNear(Sides.enemy, lane)
        if ours == theirs then
            point:CancelCapture(captureRate)
        else
            point:Capture(ours and Sides.player or Sides.enemy, captureRate)
        end
    end
end
