-- Opens the chests of Config/Chest.xml, each of which is named like the item that it costs.
Chests = {}

function Chests.IsChest(name)
    return ConfigChestList.Get(name) ~= nil
end

local function IsFor(item, cLevel)
    return item.playerBaseLevelReq <= QXWorldData.playerBase.level and item.CLevelReq <= cLevel
        and (item.CLevelMax < 0 or cLevel <= item.CLevelMax)
end

--- One reward out of a chest, or nil if it holds nothing for this player.
function Chests.Draw(name)
    local cLevel = ConfigCLevel.GetRandom_Shop()
    local items, total = {}, 0
    for _, item in ipairs(ConfigChestList.Get(name).items:ToTable()) do
        if IsFor(item, cLevel) then
            items[#items + 1] = item
            total = total + item.prob
        end
    end
    local rest = KestRandom.Value() * total
    for i, item in ipairs(items) do
        rest = rest - item.prob
        if rest < 0 or i == #items then return RewardFactory.CreateFromChest(item, cLevel) end
    end
end

-- Asked before anything is drawn, so that a full store can't be used to draw again.
local function HasRoomForParts(chest, count, control)
    for _, item in ipairs(chest.items:ToTable()) do
        if item.type == "Part" and QXWorldData.parts:IsFull(count) then
            QXUIUtils.Refuse(KestLocalization.GetUI("Hold", "NoRoom"), control.uiRect)
            return false
        end
    end
    return true
end

--- Opens some of the player's chests and shows what was in them; a refusal stands above the control.
function Chests.Open(name, count, control)
    local chest = ConfigChestList.Get(name)
    if not HasRoomForParts(chest, count, control) then return end
    local rule = ConfigChestList.GetGoodLuck(chest.goodLuckUse)
    local luck = rule and DtrlPlayerStateGoodLuckOpenChest(rule)
    local rewards = {}
    for _ = 1, count do
        local isLuckyDraw = luck and luck:CheckGoodLuck()
        rewards[#rewards + 1] = Chests.Draw(isLuckyDraw and chest.goodLuckChest or name)
    end
    local isLucky = luck and luck.goodLuckCount > 0
    QXAudioPlayer.PlayOneShot(isLucky and QXAudio.UIChestLucky or QXAudio.UIChestOpen)
    local request = DataAPI.Chest_Open(name, #rewards, rewards, luck)
    Lobby.Receive(request, rewards, isLucky and KestLocalization.GetUI("Rewards", "Lucky") or nil)
end
