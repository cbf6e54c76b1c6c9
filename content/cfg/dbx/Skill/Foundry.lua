-- Builds small ships beside its unit, left and right by turns.
require("Class")

Foundry = Class()

function Foundry:OnStartCast(skill)
    local unit = skill.unit
    local name = skill.attr.info:GetStr("unitName", "")
    for i = 1, skill.attr:Get("count", 1) do
        local side = i % 2 == 0 and 1 or -1
        local place = unit.position + Vector3(side * unit.boundRadius, 0, 0)
        QXBattle.CreateUnitByCreator(unit, name, skill.level, skill.star, place, unit.rotateZ, false, nil)
    end
end
