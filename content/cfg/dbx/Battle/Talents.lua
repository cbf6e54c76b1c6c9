-- The talents for the whole fleet, to which the game's own table gives no effect.
require("Battle/Sides")

Talents = {}

--- What the learnt levels of a talent come to.
function Talents.Value(type)
    return QXTalentTechDefine.Get(type).value * QXWorldData.talentTech:GetTech(type)
end

local function Train(unit)
    Buff.CreateAndAdd(unit, nil, "Lua_Talents", BuffGetMode.Special)
end

local function PayPrize(unit, side)
    if side == Sides.enemy then QXBattle.LootMoney(Talents.Value(QXTalentTechType.Greed), unit.position, unit.boundRadius) end
end

--- Called when a battle begins; the battle forgets its listeners at its end.
function Talents.Init()
    local kinds = QXTalentTechType
    local training = Talents.Value(kinds.CritProbAdd) + Talents.Value(kinds.AllDefenceAddPercent) + Talents.Value(kinds.AllAttackAddPercent)
    if training > 0 then QXBattle:add_onUnitCreatedPlayer0(Train) end
    if Talents.Value(kinds.Greed) > 0 then QXBattle:add_onUnitDie(PayPrize) end
end
