-- A pulse that paralyses the enemy's ships around its unit and takes their boosts away.
JammingPulse = {}
JammingPulse.__index = JammingPulse

function JammingPulse.New(class)
    return setmetatable({pick = TargetPick()}, class)
end

function JammingPulse:OnNew(skill)
    self.radius = skill.attr:Get("radius", 0)
    self.seconds = skill.attr:Get("effectTime", 0)
end

local function Jam(enemy, caster, seconds)
    local from = caster.position
    enemy:ForbidWeapon(caster, from, seconds, true, nil)
    enemy:ForbidMove(caster, from, seconds, false, nil)
    enemy:ForbidSkill(caster, from, seconds, false, nil)
    enemy:ForbidMedic(caster, from, seconds, false, nil)
    enemy:DispelBuff(caster, from, BuffGainType.Buf, BuffGetMode.Aura, seconds, false, nil)
    EffectManager.CreateEffect("Jammed", "", enemy.style, enemy.position, enemy.tempEffectNode, nil)
end

function JammingPulse:Reaches(enemy, caster)
    if not enemy.isAlive or enemy.isSpecial or enemy.buffList:Has("Insulation") then return false end
    return KestDir2D.DistanceLessThan(enemy.position, caster.position, self.radius)
end

function JammingPulse:OnStartCast(skill)
    local caster = skill.unit
    local charge = caster.skillList:Get("PulseCharge")
    skill:UseEffect("Pulse", "", nil)
    local node = UnitManager.GetUnits(1 - caster.playerId).First
    while node do
        local enemy = node.Value
        if self:Reaches(enemy, caster) then
            Jam(enemy, caster, self.seconds)
            if charge and self.pick:FromInner(enemy) then
                local attack = charge.attackInfo
                attack:AttackOn(self.pick, caster.position, caster, attack.hitEffect, caster.faction, nil)
            end
        end
        node = node.Next
    end
end
