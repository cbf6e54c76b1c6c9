-- The hold: what the player has in stock, and what he can do with it.
ItemPage = Lobby.Class()

local mostAtOnce = 10

local function Exchange(count)
    local money = count * ConfigMisc._.MoneyTokenAmount.value
    local request = DataAPI.Account_TokenToMoney(AccountChange(AccountType.Money, money), PlayerItemChange("MoneyToken", count))
    Lobby.Receive(request, { RewardAccount(AccountType.Money, money, 1) })
end

--- How a thing is used: the key of its button, and a function of the count and that button. Nil for what is only kept.
local function UseOf(name)
    if Chests.IsChest(name) then return "Open", function(count, button) Chests.Open(name, count, button) end end
    if name == "FuelBox" then return "Refuel", function(_, button) QXUIUtils.UseFuelBoxes(button.uiRect) end end
    if name == "MoneyToken" then return "Exchange", Exchange end
    local renown = QXWorldData.renowns:Get(name)
    if renown and QXWorldData.renowns:HasCanClaimReward(renown.id) then
        return "Claim", function(_, button) Renown.Claim(renown, button) end
    end
end

--- All that the player has, as rewards, which know their pictures and texts; what can be used comes first.
local function Stock()
    local usable, kept = {}, {}
    for _, item in ipairs(InfoPlayerItem.all:ToTable()) do
        local held = QXWorldData.items:get_Item(item.name)
        if held > 0 then table.insert(UseOf(item.name) and usable or kept, RewardPlayerItem(item.name, held)) end
    end
    for _, track in ipairs(InfoPlayerRenown.infoPlayerRenownList:ToTable()) do
        local held = QXWorldData.renowns:get_Item(track.name)
        if held > 0 then table.insert(UseOf(track.name) and usable or kept, RewardPlayerRenown(track.name, held)) end
    end
    -- This list has gaps, and is nil when it is empty.
    local relics = QXWorldData.collections:GetCollectionList() or {}
    for i = 0, #relics - 1 do
        if relics[i] and relics[i].amount > 0 then table.insert(kept, RewardPlayerCollection(relics[i].name, relics[i].amount)) end
    end
    for _, thing in ipairs(kept) do table.insert(usable, thing) end
    return usable
end

function ItemPage:Init()
    self.body, self.card = self.object:Find("Body"), self.object:Find("Body/Chosen")
    self.list = self.object:Find("Body/Well/List"):Get(Orrery.RecyclingList)
end

function ItemPage:Show()
    self.chosen = nil
    self.list:Show(0, function(cell) self:Fill(cell.sceneObject, self.stock[cell.index + 1]) end)
    self:Refresh()
end

--- What has been used up stays chosen, or else the next click of a quick finger would use something else.
function ItemPage:Refresh()
    self.stock = Stock()
    self.chosen = self.chosen or self.stock[1]
    for _, thing in ipairs(self.stock) do
        if thing.name == self.chosen.name then self.chosen = thing end
    end
    if #self.stock == 0 then self.chosen = nil end
    self.body:Find("Empty"):SetActive(not self.chosen)
    self.body:Find("Well"):SetActive(self.chosen ~= nil)
    self.card:SetActive(self.chosen ~= nil)
    self.list:SetCount(#self.stock)
    if self.chosen then self:ShowChosen(self.chosen) end
end

function ItemPage:Fill(cell, thing)
    cell.name = thing.name
    Lobby.Paint(cell:Find("Icon"), thing.image)
    Lobby.Tint(cell:Find("Frame"), thing.qualityIconColor)
    Lobby.Write(cell:Find("Count"), thing.amountStr)
    cell:Find("Selected"):SetActive(thing == self.chosen)
    Lobby.OnClick(cell, function()
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
        self.chosen = thing
        self:Refresh()
    end)
end

function ItemPage:ShowChosen(thing)
    local card, use = self.card, thing.balance > 0 and UseOf(thing.name) or nil
    Lobby.ShowGoods(card, thing)
    Lobby.Write(card:Find("Name"), thing.nameText)
    if thing.clazz == RewardClazz.PlayerRenown then
        Lobby.Write(card:Find("About"), Renown.Describe(QXWorldData.renowns:Get(thing.name)))
    end
    self.many = math.min(thing.amount, mostAtOnce)
    card:Find("Buttons/Use"):SetActive(use ~= nil)
    card:Find("Buttons/UseMany"):SetActive(use == "Open" and self.many > 1)
    if use then Lobby.Write(card:Find("Buttons/Use/Text"), KestLocalization.GetUI("Hold", use)) end
    Lobby.Write(card:Find("Buttons/UseMany/Text"), KestLocalization.FormatUIType("Hold", "OpenMany", self.many))
end

function ItemPage:Use(count, button)
    local _, use = UseOf(self.chosen.name)
    -- The plus of the currency bar may have used it up meanwhile.
    if self.chosen.balance >= count then use(count, button) end
    self:Refresh()
end

function ItemPage:OnUse() self:Use(1, self.card:Find("Buttons/Use")) end
function ItemPage:OnUseMany() self:Use(self.many, self.card:Find("Buttons/UseMany")) end
