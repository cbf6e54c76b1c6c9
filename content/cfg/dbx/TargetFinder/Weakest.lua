-- Lets a weapon in a slot finish off the enemy with the fewest hit points that it can reach.
require("Battle/Sides")
require("Class")

Weakest = Class()

local aimTolerance = 2
local keepTime = 0.4

function Weakest.New(class)
    return setmetatable({ nextSearch = 0 }, class)
end

function Weakest:OnNew(unit, shooter, weapon)
    self.unit = unit
    self.shooter = shooter
    self.weapon = weapon
end

function Weakest:GetTarget()
    return Alive(self.target) and self.target.isAlive and self.target or nil
end

function Weakest:CanReach(enemy)
    local from, to = self.shooter.position, enemy.position
    if not KestDir2D.DistanceLessThan(from, to, self.weapon.fireDistanceBuffed) then return false end
    local angle = KestDir2D.CalAngle(Vector2(to.x - from.x, to.y - from.y), self.weapon.weaponSlotRotate)
    return angle < self.weapon.weaponSlotRotateRange / 2
end

function Weakest:Find()
    if Orrery.Time.now < self.nextSearch then return self:GetTarget() end
    self.nextSearch = Orrery.Time.now + keepTime
    self.target = nil
    for _, enemy in Sides.EnemiesOf(self.unit) do
        local isWeaker = enemy.isAlive and (not self.target or enemy.curHp < self.target.curHp)
        if isWeaker and self:CanReach(enemy) then self.target = enemy end
    end
    return self.target
end

-- It goes for the ship's own target only when there is nobody else.
function Weakest:Set(locked)
    if not self:Find() and self:CanReach(locked) then self.target = locked end
    return self:GetTarget()
end

function Weakest:RotateToTarget(speed)
    return not self:GetTarget() or TargetFinderHelper.RotateToTarget(self.target.position, 0, aimTolerance, self.shooter, speed)
end
