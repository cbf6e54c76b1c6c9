-- The two sides of a battle.
Sides = { player = 0, enemy = 1 }

function Sides.Other(side) return 1 - side end

local function NextUnit(units, node)
    if node then node = node.Next else node = units.First end
    return node, node and node.Value
end

--- Goes through the units that fight against a unit, without garbage: `for _, enemy in Sides.EnemiesOf(unit) do`.
function Sides.EnemiesOf(unit)
    return NextUnit, UnitManager.GetUnits(Sides.Other(unit.playerId))
end
