-- Turns a whole ship to where its shots will meet a moving target.
require("Class")

Lead = Class()

local aimTolerance = 4

function Lead:OnNew(unit)
    self.unit = unit
end

function Lead:Set(target)
    self.target = target
end

function Lead:GetTarget()
    return self.target
end

function Lead:HasTarget()
    return Alive(self.target) and self.target.isAlive
end

function Lead:AimPoint()
    return AttackUtils.ShootPointHit(self.unit.sceneObject, self.target, self.unit.weapon.attackInfo.bulletSpeed)
end

function Lead:CanFire()
    return self:HasTarget() and TargetFinderHelper.IsAimInTarget(self:AimPoint(), 0, aimTolerance, self.unit.sceneObject)
end

function Lead:RotateToTarget(speed)
    return not self:HasTarget() or TargetFinderHelper.RotateToTarget(self:AimPoint(), 0, aimTolerance, self.unit, speed)
end
