-- Hands rewards to the player.
local cellsInRow, mostRows = 5, 4
local rowHeight, listPadding = 234, 16
local lightAlpha = 0.45

--- Shows a table of rewards one after the other.
function Lobby.ShowRewards(title, rewards)
    local dialog = KestModalDialogManager.ShowWindow("MessageBoxRewards").sceneObject
    local list = dialog:Find("Window/List")
    Lobby.Write(dialog:Find("Window/Title"), title)
    local rows = math.min(math.ceil(#rewards / cellsInRow), mostRows)
    list:Get(Orrery.LayoutElement).preferredHeight = rows * rowHeight + listPadding
    local panel = list:Get(RewardGridScrollListPanel)
    panel:StartRoutine(panel:ShowOneByOne(rewards))
end

--- Holds the player until the server has taken a request, and then shows what it brought him.
function Lobby.Receive(request, rewards, title)
    if not request then return end
    FullScreenBlockController.ShowCommonRspWaitingScreen(request)
    request:AddRspSucc(function() Lobby.ShowRewards(title or KestLocalization.GetUI("Rewards", "Title"), rewards) end)
end

-- Points have no limit, although they always answer that there is no room for them.
local function NeedsRoom(reward)
    local clazz = reward.clazz
    return clazz == RewardClazz.Part or clazz == RewardClazz.CustomUnit or clazz == RewardClazz.Account
        or clazz == RewardClazz.PlayerItem or clazz == RewardClazz.Blueprint
end

--- Whether the player has room for a table of rewards; if not, he is told so above a control.
function Lobby.HasRoom(rewards, control)
    for _, reward in ipairs(rewards) do
        if NeedsRoom(reward) and reward.isOverMaxLimit then
            QXUIUtils.Refuse(reward.overMaxLimitMsg, control.uiRect)
            return false
        end
    end
    return true
end

--- Fills the Picture, Light, About and Held of a card that presents one thing.
function Lobby.ShowGoods(card, goods)
    local light = goods.qualityIconColor
    light.a = lightAlpha
    Lobby.Tint(card:Find("Light"), light)
    Lobby.Paint(card:Find("Picture"), goods.image)
    -- The first line of the description repeats the amount and the name.
    Lobby.Write(card:Find("About"), goods.longDesc:match("\n%s*(.*)") or "")
    -- Parts aren't counted.
    local held = goods.balanceStr
    Lobby.Write(card:Find("Held"), held ~= "" and KestLocalization.FormatUIType("Hold", "Held", held) or "")
end
