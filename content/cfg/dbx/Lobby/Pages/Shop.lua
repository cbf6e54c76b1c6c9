-- The shop: the products that the game's own currencies buy, in columns.
ShopPage = Lobby.Class()

local columns = { "Chests", "Supplies", "Medals" }
local currencies = {
    Chests = "$Shop",
    Supplies = "$DefaultNoUser",
    Medals = "PlayerItem.CruiseWinPoint,PlayerItem.EndlessWinPoint,PlayerItem.P5v5WinPoint",
}

-- A parameter can name the mission that must be won before the product has its use.
local function IsOnSale(product)
    for _, param in ipairs(product.paramList:ToTable()) do
        local mission = param:GetInt("mission", 0)
        if mission > 0 and not QXWorldData.missionPass:IsPassNormal(mission) then return false end
    end
    return product.enable and product.costType == "Game"
end

local function ProductsOf(column)
    local products = {}
    for _, product in ipairs(KestResourceManager.instance:LoadXmlData("Data/Define/Shop", "Products", InfoShopProductList):ToTable()) do
        if IsOnSale(product) and product.showColumn == column then products[#products + 1] = product end
    end
    table.sort(products, function(a, b) return a.sort < b.sort end)
    return products
end

local function NameOf(product) return KestLocalization.Get(Common.Shop, "Product", product.name) end
local function RewardsOf(product) return RewardFactory.CreateByArray(product.rewardList):ToTable() end

-- Shows a part with all its values; any other thing is explained on its card.
local function Inspect(goods, card)
    if goods.clazz ~= RewardClazz.Part then return end
    QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
    local part = goods:CreateData().dataPart
    PartInfoPopupWindow.Show(part, card.uiRect, 1.1):Show(part, nil, {}, PartInfoShowFlag.None, "")
end

function ShopPage:Init()
    self.list = self.object:Find("Body/List"):Get(Orrery.RecyclingList)
end

function ShopPage:Show(call)
    -- A victory since the last visit may have put more on sale.
    self.products = {}
    local first = call.subLabel ~= "" and call.subLabel or self.firstColumn
    local tabs = Lobby.Tabs(columns, first, function(column) self:ShowColumn(column) end)
    self.page:ShowPageImp(nil, tabs, "", nil, call.newOpenOrGoBack)
    return true
end

function ShopPage:ShowColumn(column)
    self.column = column
    self.products[column] = self.products[column] or ProductsOf(column)
    local products = self.products[column]
    QXAccountStatePanel.instance:Show(currencies[column], 0.1, 0)
    Lobby.Write(self.object:Find("Title/Text"), KestLocalization.Get(Common.Shop, "ShopColumn", column))
    self.list:Show(#products, function(cell) self:Fill(cell.sceneObject, products[cell.index + 1]) end)
end

function ShopPage:Refresh() self.list:Refresh() end

function ShopPage:Fill(card, product)
    local goods, cost = RewardsOf(product)[1], product.gameCost
    local buy, open = card:Find("Buttons/Buy"), card:Find("Buttons/Open")
    card.name = product.name
    Lobby.ShowGoods(card, goods)
    Lobby.Write(card:Find("Name"), NameOf(product))
    Lobby.Write(card:Find("Count"), goods.amount > 1 and "×" .. goods.amountStr or "")
    Lobby.Paint(buy:Find("Price/Icon"), AmountClazzHelper.GetIcon(cost.clazz, cost.name))
    Lobby.Write(buy:Find("Price/Count"), tostring(cost.amount))
    Lobby.Paint(buy, IconCacheManager.GetIcon("GUI/Button", cost.balance >= cost.amount and "ButtonGold" or "ButtonGrey"))
    Lobby.OnClick(card:Find("Picture"), function() Inspect(goods, card) end)
    Lobby.OnClick(buy, function() self:Offer(product, buy) end)
    open:SetActive(Chests.IsChest(goods.name) and goods.balance > 0)
    Lobby.OnClick(open, function()
        Chests.Open(goods.name, 1, open)
        self:Refresh()
    end)
end

function ShopPage:Offer(product, button)
    local cost, rewards = product.gameCost, RewardsOf(product)
    if cost.balance < cost.amount then return QXUIUtils.Refuse(cost.balanceNoEnoughMsg, button.uiRect) end
    if not Lobby.HasRoom(rewards, button) then return end
    QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
    if not product.showConfirmBox then return self:Buy(product, rewards) end
    local question = KestLocalization.FormatUIType("ShopPage", "Confirm", rewards[1].desc, cost.iconPrefix .. cost.amount)
    Lobby.Ask(question, function() self:Buy(product, rewards) end)
end

function ShopPage:Buy(product, rewards)
    local request = DataAPI.Shop_Buy(product, rewards)
    if not request then return end
    FullScreenBlockController.ShowCommonRspWaitingScreen(request)
    request:AddRspSucc(function()
        QXAudioPlayer.PlayOneShot(product.audio, 1)
        QXUIUtils.ShowRewardListPopupText(rewards)
    end)
    self:Refresh()
end
