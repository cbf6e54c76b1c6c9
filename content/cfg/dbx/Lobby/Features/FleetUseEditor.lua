-- The rules by which cruise and five-versus-five fleets are put together. A ship serves in one fleet of each mode at most.
local Editor = {}
QXFleetUseEditorUIEventFunction = Editor

local function Text(key, ...) return KestLocalization.FormatUIType("FleetUse", key, ...) end

local modes = {
    Cruise = {
        fleets = "cruiseFleets",
        IsInUse = function(source, fleet) return source:IsInCruiseUse(fleet) end,
        IsInOtherUse = function(source, fleet) return source:IsInOtherCruiseUse(fleet) end,
    },
    P5v5 = {
        fleets = "p5v5Fleets",
        hasTonnage = true,
        IsInUse = function(source, fleet) return source:IsInP5v5Use(fleet) end,
        IsInOtherUse = function(source, fleet) return source:IsInOtherP5v5Use(fleet) end,
    },
}

local mode, fleetId

-- Each login replaces the player's data, so no fleet is kept.
local function Fleet() return mode and QXWorldData[mode.fleets]:Get(fleetId) end
local function Catalogue() return QXWorldData.player.sourceMainPlayerList end

function Editor.Init(fleetUseType, id)
    mode, fleetId = modes[fleetUseType], id
end

function Editor.Free()
    Editor.FleetPush()
    mode = nil
end

function Editor.FleetPush()
    if mode then QXWorldData[mode.fleets]:DTRL_LazyPush() end
end

function Editor.IsValid() return Fleet() ~= nil end
function Editor.IsShowTonnage() return mode ~= nil and mode.hasTonnage == true end
function Editor.IsInUse(source) return Editor.IsValid() and mode.IsInUse(source, Fleet()) end
function Editor.IsInOtherUse(source) return Editor.IsValid() and mode.IsInOtherUse(source, Fleet()) end

function Editor.GetInUseSource(type, slot)
    local fleet = Fleet()
    if not fleet then return nil end
    if type == GenericType.CustomUnit then return Catalogue():GetCustomUnitSource(fleet.customUnits[slot]) end
    return Catalogue():GetUnitSource(fleet.units[slot])
end

function Editor.GetSourceArray(type)
    if type == GenericType.CustomUnit then return Catalogue().customUnits:ToTable() end
    local ships = {}
    for _, source in ipairs(Catalogue().allUnits:ToTable()) do
        if source.isInFleet or source.isReadyForUnlock then ships[#ships + 1] = source end
    end
    return ships
end

function Editor.SetUse(type, slot, source)
    local fleet = Fleet()
    if not fleet then return end
    if type == GenericType.CustomUnit then
        fleet:LM_SetCustomUnitInUse(source.id, slot)
    else
        fleet:LM_SetUnitInUse(source.name, slot)
    end
end

function Editor.SetUnuse(type, slot) Editor.SetUse(type, slot, QX2GenericSource.EMPTY) end

function Editor.DragCheck(source)
    if Editor.IsInOtherUse(source) then return Text("InOtherFleet") end
end

-- Ships that only change places weigh the same, and one may always give way to a lighter one.
function Editor.DropCheck(toList, type, slot, source)
    if toList or not Editor.IsShowTonnage() or Editor.IsInUse(source) then return nil end
    local fleet, replaced = Fleet(), Editor.GetInUseSource(type, slot)
    local gain = source.tonnage - (replaced and replaced.tonnage or 0)
    local total = fleet:GetCurTotalTonnage(QXWorldData.player) + gain
    if gain > 0 and total > fleet.tonnageLimit then return Text("TooHeavy", total, fleet.tonnageLimit) end
end
