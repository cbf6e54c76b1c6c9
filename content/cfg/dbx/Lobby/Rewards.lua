-- Hands rewards to the player.
local cellsInRow, rowHeight, mostRows = 5, 234, 4

--- Shows a table of rewards one after the other.
function Lobby.ShowRewards(title, rewards)
    local dialog = KestModalDialogManager.ShowWindow("MessageBoxRewards").sceneObject
    local list = dialog:Find("Window/List")
    Lobby.Write(dialog:Find("Window/Title"), title)
    list:Get(Orrery.LayoutElement).preferredHeight = math.min(math.ceil(#rewards / cellsInRow), mostRows) * rowHeight + 16
    local panel = list:Get(RewardGridScrollListPanel)
    panel:StartRoutine(panel:ShowOneByOne(rewards))
end

--- Holds the player until the server has taken a request, and then shows what it brought him.
function Lobby.Receive(request, rewards, title)
    if not request then return end
    FullScreenBlockController.ShowCommonRspWaitingScreen(request)
    request:AddRspSucc(function() Lobby.ShowRewards(title or KestLocalization.GetUI("Rewards", "Title"), rewards) end)
end

--- Whether the player has room for a table of rewards; if not, he is told so above a control.
function Lobby.HasRoom(rewards, control)
    for _, reward in ipairs(rewards) do
        -- Points never have room by their own account, and have no limit.
        local isKept = reward.clazz == RewardClazz.Part or reward.clazz == RewardClazz.CustomUnit or reward.clazz == RewardClazz.Account
            or reward.clazz == RewardClazz.PlayerItem or reward.clazz == RewardClazz.Blueprint
        if isKept and reward.isOverMaxLimit then
            QXUIUtils.Refuse(reward.overMaxLimitMsg, control.uiRect)
            return false
        end
    end
    return true
end

--- Fills the Picture, Light, About and Held of a card that presents one thing.
function Lobby.ShowGoods(card, goods)
    local light = goods.qualityIconColor
    light.a = 0.45
    Lobby.Tint(card:Find("Light"), light)
    Lobby.Paint(card:Find("Picture"), goods.image)
    -- The first line of the description repeats the amount and the name.
    Lobby.Write(card:Find("About"), goods.longDesc:match("\n%s*(.*)") or "")
    Lobby.Write(card:Find("Held"), KestLocalization.FormatUIType("Hold", "Held", goods.balanceStr))
end
