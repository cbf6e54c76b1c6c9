-- Makes rewards of what a battle has counted in its loot.
Loot = {}

local money = "Account.Money"

local function Add(rewards, reward)
    if not reward then return end
    for _, earlier in ipairs(rewards) do
        if earlier:Merge(reward) then return end
    end
    rewards[#rewards + 1] = reward
end

local function AddCategory(rewards, loot, random, category, count)
    if count < 1 then return end
    if ConfigRewardRandom.IsSummative(category) then return Add(rewards, ConfigRewardRandom.CreateForSummary(category, count)) end
    for _ = 1, count do Add(rewards, random:CreateForSingleRandom(category, loot.MFLevel, loot.CLevel)) end
end

local function AddCounts(rewards, loot, random, counts, share)
    if not random then return end
    for _, entry in ipairs(random.CategoryList:ToTable()) do
        local hasDropped, dropped = counts:TryGetValue(entry.category)
        if hasDropped and entry.category ~= money then
            AddCategory(rewards, loot, random, entry.category, math.floor(dropped.count * share))
        end
    end
end

-- Blueprints of more units than a battle may bring go to the last unit that it does bring.
local function LimitBlueprints(rewards, most)
    local kept, kinds, last = {}, 0, nil
    for _, reward in ipairs(rewards) do
        local isBlueprint = reward.clazz == RewardClazz.Blueprint
        if isBlueprint and last and kinds == most then
            last:AmountAdd(reward.amount)
        else
            kept[#kept + 1] = reward
            if isBlueprint then
                kinds = kinds + 1
                last = reward
            end
        end
    end
    return kept
end

--- The rewards of a share of the loot, with some more money, and with others that come first.
function Loot.Rewards(loot, share, pay, others)
    local rewards = {}
    local hasMoney, found = loot.lootDict:TryGetValue(money)
    pay = pay + math.floor((hasMoney and found.count or 0) * loot.lootMoneyFactor * share)
    if pay > 0 then Add(rewards, RewardAccount(AccountType.Money, pay)) end
    for _, reward in ipairs(others or {}) do Add(rewards, reward) end
    AddCounts(rewards, loot, loot.goodLuckDropRandom, loot.lootGLDict, 1)
    AddCounts(rewards, loot, loot.bossDropRandom, loot.lootHQDict, share)
    AddCounts(rewards, loot, loot.dropRandom, loot.lootDict, share)
    for _, drop in ipairs(loot.lootSpecial:ToTable()) do AddCategory(rewards, loot, drop.random, drop.category, math.max(drop.count, 1)) end
    return LimitBlueprints(rewards, loot.dropBlueprintTypeMaxCount)
end
