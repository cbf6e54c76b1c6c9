-- Casts a skill at the enemy in reach that has the most others around it.
require("Battle/Sides")
require("Class")

Crowd = Class()

local crowdRadius = 250
local searchPause = 0.3

function Crowd.New(class)
    local target = SkillTarget()
    target.type = SkillTargetType.SingleEnemy
    return setmetatable({ target = target, nextSearch = 0 }, class)
end

function Crowd:OnNew(skill)
    self.skill = skill
end

function Crowd:Check(target)
    return target ~= nil and target:DistanceCheck(self.skill.unit.position, self.skill.infoSkill.target.castDistance)
end

function Crowd:EnemiesInReach()
    local unit, found = self.skill.unit, {}
    local place, reach = unit.position, self.skill.infoSkill.target.castDistance
    for _, enemy in Sides.EnemiesOf(unit) do
        if enemy.isAlive and KestDir2D.DistanceLessThan(place, enemy.position, reach) then
            found[#found + 1] = { unit = enemy, place = enemy.position }
        end
    end
    return found
end

local function CountAround(place, enemies)
    local count = 0
    for _, other in ipairs(enemies) do
        if (other.place.x - place.x) ^ 2 + (other.place.y - place.y) ^ 2 < crowdRadius ^ 2 then count = count + 1 end
    end
    return count
end

function Crowd:Find(current)
    if self:Check(current) then return current end
    if Orrery.Time.now < self.nextSearch then return nil end
    self.nextSearch = Orrery.Time.now + searchPause
    local enemies, most = self:EnemiesInReach(), 0
    for _, enemy in ipairs(enemies) do
        local count = CountAround(enemy.place, enemies)
        if count > most then
            most = count
            self.target.single = enemy.unit
        end
    end
    return most > 0 and self.target or nil
end
