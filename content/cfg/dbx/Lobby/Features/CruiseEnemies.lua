-- Makes up the fleets that a patrol meets. They have its level, and a strength that follows its own and grows with their kind.
CruiseFleetPVECreate = {}

local alien, rebel = 2, 3

-- What a ship that is built from parts is worth in build points.
local designStrength = 12

-- The five slots of each: middle, front, left, right, back. A `leader` or a `design` stands alone in the middle.
local raiders = {
    { name = "Scouts", faction = alien, "Alien_Cruiser", "Alien_Fighter", "Alien_Rogue", "Alien_Flash", "Alien_Assassin" },
    { name = "Brood", faction = alien, "Alien_Shootgun", "Alien_SmallTank", "Alien_Fighter", "Alien_Cruiser", "Alien_Medic" },
    { name = "Smugglers", faction = rebel, "Human_Cruiser", "Human_SmallTank", "Human_Fighter", "Human_Rogue", "Human_Flash" },
    { name = "Wreckers", faction = rebel, "Human_Bomber", "Human_Flamer", "Human_Fighter", "Human_Cruiser", "Human_Ranger" },
}

local squadrons = {
    { name = "Warband", faction = alien, leader = "Alien_Boss1a", "Alien_SmallTank", "Alien_Fighter", "Alien_Cruiser", "Alien_Flash" },
    { name = "Deserters", faction = rebel, design = "Human_S0202", "Human_SmallTank", "Human_Fighter", "Human_Cruiser", "Human_Flash" },
    { name = "Siege", faction = alien, leader = "Alien_Boss2a", "Alien_Tank", "Alien_Bomber", "Alien_Shootgun", "Alien_Frigate" },
    { name = "Blockade", faction = rebel, design = "Human_S0206", "Human_Tank", "Human_Frigate", "Human_Ranger", "Human_Carry" },
}

local giants = {
    { name = "Maelstrom", faction = alien, leader = "Alien_BossCircle", "Alien_Fighter", "Alien_Cruiser", "Alien_Rogue", "Alien_Flash" },
    { name = "Worldeater", faction = alien, leader = "Alien_Huge001", "Alien_Guard", "Alien_Fighter", "Alien_Shootgun", "Alien_Medic" },
    { name = "Broodmother", faction = alien, leader = "Alien_Boss1", "Alien_Tank", "Alien_Cruiser", "Alien_Bomber", "Alien_MedicToBoss" },
}

local function Strength(name) return QXUnitConfigDefine.Get(name).strength end

-- These are made to wear a base down, and do less to a fleet than their strength says.
local strengthInTheOpen = { Alien_BossCircle = 14, Alien_Huge001 = 26 }

local function LeaderStrength(kind)
    if kind.design then return designStrength end
    return kind.leader and (strengthInTheOpen[kind.leader] or Strength(kind.leader)) or 0
end

--- The strength of a fleet in build points, and the mean level of what makes it up.
local function Measure(player, fleet)
    local strength, levels = 0, 0
    local function Add(worth, level)
        strength = strength + worth
        levels = levels + worth * level
    end
    for _, id in ipairs(fleet:GetCustomUnitIds():ToTable()) do Add(designStrength, player.customUnits:Get(id):GetLevel()) end
    local budget = ConfigCruise._.ArrayBuildPointBase:Get(fleet.level, 0)
    for _, name in ipairs(fleet:GetUnitNames():ToTable()) do
        Add(QXUtils.GetArrayCount(name, budget) * Strength(name), player.units:Get(name).level)
    end
    return strength, math.max(1, math.floor(levels / math.max(strength, 1)))
end

--- One of the kinds that aren't too strong with a single ship in each slot, or else the first.
local function Choose(kinds, strength)
    local fitting = {}
    for _, kind in ipairs(kinds) do
        local least = LeaderStrength(kind)
        for _, name in ipairs(kind) do least = least + Strength(name) end
        if least <= strength then fitting[#fitting + 1] = kind end
    end
    return #fitting > 0 and fitting[KestRandom.Range(0, #fitting) + 1] or kinds[1]
end

local function AddSlot(info, unit, design, count, level)
    local slot = QXCruiseFleetPVEUnitItemInfo()
    slot.unit = unit
    slot.prefabUnit = design
    slot.count = count
    slot.level = level
    info.unitItems:Add(slot)
end

--- The function that makes up a fleet of one of these kinds, with a share of the patrol's strength.
local function Maker(kinds, share)
    return function(player, fleet, info)
        local strength, level = Measure(player, fleet)
        local kind = Choose(kinds, strength * share)
        info.nameKey, info.faction = kind.name, kind.faction
        if kind.leader or kind.design then AddSlot(info, kind.leader or "", kind.design or "", 1, level) end
        local left = strength * share - LeaderStrength(kind)
        for i, name in ipairs(kind) do
            local forThisSlot = left / (#kind - i + 1)
            local count = math.max(1, math.floor(forThisSlot / Strength(name) + 0.5))
            AddSlot(info, name, "", count, level)
            left = left - count * Strength(name)
        end
    end
end

CruiseFleetPVECreate.Guerrilla = Maker(raiders, 0.6)
CruiseFleetPVECreate.Normal = Maker(squadrons, 0.8)
CruiseFleetPVECreate.Boss = Maker(giants, 1.1)
