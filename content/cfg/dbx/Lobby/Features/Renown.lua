-- What the levels of renown bring: affixes, which open by themselves, and rewards, which the player claims in the hold.
Renown = {}

Lobby.On("Second", function() QXWorldData.renowns:CheckLevel() end)

Lobby.ToDo("Item", function() return QXWorldData.renowns:HasCanClaimReward(-1) end)

local function RewardsOf(renown, level)
    local rewards = RewardFactory.CreateByArray(renown.commonRewards[level - 1]):ToTable()
    local opened = RewardFactory.CreateByArray(renown.affixRewards[level - 1]):ToTable()
    return rewards, opened
end

--- Tells the level, and what the next one needs and brings.
function Renown.Describe(renown)
    if renown.isMaxLevel then return KestLocalization.FormatUIType("Hold", "RenownTop", renown.level) end
    local rewards, opened = RewardsOf(renown, renown.level + 1)
    local names = {}
    for _, reward in ipairs(rewards) do names[#names + 1] = reward.desc end
    for _, permission in ipairs(opened) do names[#names + 1] = permission.nameText end
    local needed, brings = renown.levelRequire[renown.level], table.concat(names, ", ")
    -- However much comes at once, it raises the level by one.
    if renown.amount >= needed then return KestLocalization.FormatUIType("Hold", "RenownDue", renown.level, brings) end
    return KestLocalization.FormatUIType("Hold", "RenownNext", renown.level, needed, brings)
end

--- Claims the reward of the lowest level that still has one; what that level has opened is shown with it.
function Renown.Claim(renown, button)
    local level = 1
    while renown:IsClaim(level) do level = level + 1 end
    local rewards, opened = RewardsOf(renown, level)
    if not Lobby.HasRoom(rewards, button) then return end
    local request = DataAPI.PlayerRenown_LevelRewardClaim(level, renown, rewards)
    for _, permission in ipairs(opened) do rewards[#rewards + 1] = permission end
    Lobby.Receive(request, rewards)
end
