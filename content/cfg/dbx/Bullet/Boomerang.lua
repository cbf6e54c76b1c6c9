-- A blade that flies out, slows down and comes back, and cuts all that it touches on both ways.
require("Class")

Boomerang = Class()

function Boomerang.New(class)
    return setmetatable({ pick = TargetPick() }, class)
end

function Boomerang:OnNew(bullet, model, info, faction)
    self.bullet = bullet
    self.object = model.sceneObject
    self.faction = faction
end

function Boomerang:OnInit(position, direction, unit, playerId, attack)
    self.from = position
    self.direction = direction
    self.unit = unit
    self.attack = attack
    self.age = 0
    -- It brakes evenly, so that it turns round at the end of its range.
    self.turnTime = 2 * attack.bulletDistance / attack.bulletSpeed
end

function Boomerang:Update()
    self.age = self.age + Orrery.Time.step
    local left = 1 - self.age / self.turnTime
    if left < -1 then
        self.bullet:Free()
    else
        self.object.position = self.from + self.direction * (self.attack.bulletDistance * (1 - left * left))
    end
end

function Boomerang:OnCollisionEnter2D(contact)
    if self.pick:From(contact) then
        self.attack:AttackOn(self.pick, self.object.position, self.unit, self.attack.hitEffect, self.faction, nil)
    end
end

function Boomerang:OnFree()
    self.unit = nil
end
