-- What the talents for the whole fleet add to one of the player's ships.
require("Class")

BuffTalents = Class()

function BuffTalents:OnInit(buff)
    self.attackPercent = Talents.Value(QXTalentTechType.AllAttackAddPercent)
    self.critChance = Talents.Value(QXTalentTechType.CritProbAdd)
    self.critPercent = Talents.Value(QXTalentTechType.CritAttackAddPercent)
    self.defence = math.ceil(buff.unitOn.defence * Talents.Value(QXTalentTechType.AllDefenceAddPercent) / 100)
end

function BuffTalents:OnStart(buff)
    buff.unitOn.defenceBuffAdd = buff.unitOn.defenceBuffAdd + self.defence
end

function BuffTalents:OnCancel(buff)
    buff.unitOn.defenceBuffAdd = buff.unitOn.defenceBuffAdd - self.defence
end

function BuffTalents:OnCalcAttackInfo(buff, unbuffed, buffed)
    buffed.attack = buffed.attack + math.ceil(unbuffed.attack * self.attackPercent / 100)
    if self.critChance == 0 then return end
    -- An attack without a rating doesn't roll for critical hits at all.
    buffed.critProb = math.max(buffed.critProb, 1)
    buffed.fCritProb = buffed.fCritProb + self.critChance
    buffed.critAttackAddPercent = buffed.critAttackAddPercent + self.critPercent
end
