-- Lets a weapon in a slot finish off the enemy with the fewest hit points that it can reach.
Weakest = {}
Weakest.__index = Weakest

local tolerance = 2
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
    return KestDir2D.DistanceLessThan(from, to, self.weapon.fireDistanceBuffed)
        and KestDir2D.CalAngle(Vector2(to.x - from.x, to.y - from.y), self.weapon.weaponSlotRotate) < self.weapon.weaponSlotRotateRange / 2
end

function Weakest:Find()
    if Orrery.Time.now < self.nextSearch then return self:GetTarget() end
    self.nextSearch = Orrery.Time.now + keepTime
    self.target = nil
    local node = UnitManager.GetUnits(1 - self.unit.playerId).First
    while node do
        local enemy = node.Value
        if enemy.isAlive and (not self.target or enemy.curHp < self.target.curHp) and self:CanReach(enemy) then self.target = enemy end
        node = node.Next
    end
    return self.target
end

-- It goes for the ship's own target only when there is nobody else.
function Weakest:Set(locked)
    if not self:Find() and self:CanReach(locked) then self.target = locked end
    return self:GetTarget()
end

function Weakest:RotateToTarget(speed)
    return not self:GetTarget() or TargetFinderHelper.RotateToTarget(self.target.position, 0, tolerance, self.shooter, speed)
end
