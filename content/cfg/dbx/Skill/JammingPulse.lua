-- A pulse that paralyses the enemy's ships around its unit and takes their boosts away.
require("Battle/Sides")
require("Class")

JammingPulse = Class()

function JammingPulse.New(class)
    return setmetatable({ pick = TargetPick() }, class)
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
    for _, enemy in Sides.EnemiesOf(caster) do
        if self:Reaches(enemy, caster) then
            Jam(enemy, caster, self.seconds)
            if charge then self:Hurt(enemy, caster, charge.attackInfo) end
        end
    end
end

function JammingPulse:Hurt(enemy, caster, attack)
    if self.pick:FromInner(enemy) then attack:AttackOn(self.pick, caster.position, caster, attack.hitEffect, caster.faction, nil) end
end
