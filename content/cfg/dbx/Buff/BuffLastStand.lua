-- Refuses the first death of its unit.
require("Class")

BuffLastStand = Class()

function BuffLastStand:OnNew(buff)
    -- Given anew after a dispel, it would save the unit a second time.
    buff.dispelAvoid = true
end

function BuffLastStand:OnInit(buff)
    self.isSpent = false
end

function BuffLastStand:OnDyingCheck(buff)
    if self.isSpent then return false end
    self.isSpent = true
    local unit = buff.unitOn
    unit.curHp = math.ceil(unit.hp * buff.srcSkill.attr:Get("hpPercent", 0) / 100)
    BattleTextPopManager.DrawGoodState(KestLocalization.GetScene("LastStand"), unit.playerId, unit.position, true, unit.boundRadius)
    return true
end
