-- An enemy boss comes out of a rift, and a red frame points it out for its first seconds.
Bosses = {}

local framedSeconds = 4
local frameColor = Color(1, 0.25, 0.2, 0.8)

-- The frame lies this close around the ship, as a share of its usual size.
local frameScale = 0.62

-- The rift is made for a ship of this radius.
local riftRadius = 100

local function OpenRift(boss)
    local rift = Orrery.SceneObject.Instantiate(KestResourceManager.instance:LoadAsset_SceneObject("Model/Effect", "Rift"))
    rift.position = boss.sceneObject.position
    rift.localScale = Vector3(1, 1, 1) * (boss.boundRadius / riftRadius)
end

local function Frame(boss)
    -- The new ship and its rift are enough work for one frame of the game.
    coroutine.yield(Wait.Seconds(0.1))
    if not Alive(boss) then return end
    local frame = TargetSelectEffect.FindOrCreateSelectEffect(boss)
    frame.color = frameColor
    frame.sceneObject.localScale = Vector3(1, 1, 1) * (frameScale / boss.sceneObject.localScale.x)
    frame.sceneObject:Get(Orrery.MeshRenderer).sortingLayer = Orrery.SortingLayer.Effect
    frame:Show()
    coroutine.yield(Wait.Seconds(framedSeconds))
    if Alive(frame) then frame:Hide() end
end

-- A unit's name can't tell this: the escorts of bosses have "Boss" in theirs too.
local function IsBoss(unit)
    local config = QXUnitConfigDefine.Get(unit.unitName)
    return unit.isAssemblyUnit or (config and config.isBoss)
end

local function Announce(unit, lane)
    if lane < 0 or not IsBoss(unit) then return end
    OpenRift(unit)
    StartRoutine(function() Frame(unit) end)
end

--- Called when a battle begins; the battle forgets its listeners at its end.
function Bosses.Init()
    if QXBattle.isBattleQX then QXBattle:add_onUnitCreatedEnemy1(Announce) end
end
