-- Hears of changes to parts and units, and has the scores of the designs and fleets that hold them sent with the next push.
QXWorldData2 = {}

function QXWorldData2.OnPartLevelUp(parts)
    local raised = {}
    -- A plan's steps without levels leave gaps.
    for i = 0, #parts - 1 do raised[#raised + 1] = parts[i] end
    QXWorldData.customUnits:CheckScoreDirtyWhenPartChange(raised)
end

function QXWorldData2.OnPartStarUp(part)
    QXWorldData.customUnits:CheckScoreDirtyWhenPartChange({ part })
end

function QXWorldData2.OnCustomUnitChange(units)
    QXWorldData.OnCustomUnitChange(units)
end

function QXWorldData2.IsCustomUnitInUse(id)
    return QXWorldData.fleetInUse:IsCustomUnitInUse(id)
        or QXWorldData.cruiseFleets:IsCustomUnitInUse(id) or QXWorldData.p5v5Fleets:IsCustomUnitInUse(id)
end

function QXWorldData2.OnGenericUnitLevelUp(units)
    QXWorldData.OnGenericUnitChange(units)
end

local function OnDriverChange(unit)
    QXWorldData.OnGenericUnitChange({ unit })
end

QXWorldData2.OnGenericUnitDriverLevelUp = OnDriverChange
QXWorldData2.OnGenericUnitDriverCreate = OnDriverChange
QXWorldData2.OnGenericUnitDriverRemove = OnDriverChange
