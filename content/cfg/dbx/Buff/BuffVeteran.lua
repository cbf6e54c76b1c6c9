-- Raises the attack of its unit in steps, the longer the unit lives.
require("Class")

BuffVeteran = Class()

function BuffVeteran:OnInit(buff)
    local attr = buff.srcSkill.attr
    self.percent = attr:Get("attackUpPercent", 0)
    self.interval = attr:Get("interval", 1)
    self.stepCount = attr:Get("stepCount", 0)
    self.steps, self.timer = 0, 0
end

function BuffVeteran:OnUpdate(buff)
    if self.steps >= self.stepCount then return end
    self.timer = self.timer + Orrery.Time.step
    if self.timer < self.interval then return end
    self.steps = self.steps + 1
    self.timer = 0
    buff.unitOn:RecalcBuff()
end

function BuffVeteran:OnCalcAttackInfo(buff, unbuffed, buffed)
    buffed.attack = buffed.attack + math.ceil(unbuffed.attack * self.percent * self.steps / 100)
end
