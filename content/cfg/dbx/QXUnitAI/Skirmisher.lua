-- Fights like any ship while its shield holds, with its emitter aglow. Without it, it falls back and waits for the shield to return.
require("Class")

Skirmisher = Class()

local retreat = 500

function Skirmisher:OnInit(ai)
    self.shelter = nil
    self.emitter = ai.sceneObject:GetInChildren(FireGuildingEffect)
    self.emitter.isfire = false
end

-- A place some way back on its lane, but not behind its start line.
local function ShelterOf(ai)
    local place = ai.unit.position
    local y = place.y + (ai.moveEndPosY > 0 and -retreat or retreat)
    local limit = math.max(QXBattle.battleStartPosY, math.abs(place.y))
    return Vector3(place.x, math.max(-limit, math.min(limit, y)), 0)
end

function Skirmisher:CmdUpdate_QXMove(ai)
    local unit = ai.unit
    if not unit.shield:IsWork() then
        self.shelter = self.shelter or ShelterOf(ai)
        self.emitter.isfire = false
        ai:UnitMoveTo(self.shelter)
        return true
    end
    self.shelter = nil
    ai.m_AttackTargetUnit = ai:DetectTarget(ai.m_AttackTargetUnit, ai.attackDistance) or ai:CanAttckEnemyBaseOrTurret()
    self.emitter.isfire = ai.m_AttackTargetUnit ~= nil
    if ai.m_AttackTargetUnit then
        ai:UnitAttack(ai.m_AttackTargetUnit)
    else
        ai:UnitMoveTo(Vector3(unit.position.x, ai.moveEndPosY, 0))
    end
    return true
end
