-- The forge: a card for each recipe of Data/Define/Shop/Forge.xml.
ForgePanel = Lobby.Class()

local function Formulas()
    local formulas = {}
    for _, formula in ipairs(KestResourceManager.instance:LoadXmlData("Data/Define/Shop", "Forge", InfoForgeFormulaList):ToTable()) do
        if formula.enable then formulas[#formulas + 1] = formula end
    end
    table.sort(formulas, function(a, b) return a.sort < b.sort end)
    return formulas
end

function ForgePanel:Init()
    local template = KestResourceManager.instance:LoadAsset_SceneObject("GUI/Armory", "Formula")
    self.cards = {}
    for i, formula in ipairs(Formulas()) do
        local object = Orrery.SceneObject.Instantiate(template, self.object:Find("List/Content"))
        local card = { formula = formula, object = object, ways = {} }
        object.name = formula.name
        Lobby.Write(object:Find("Name"), KestLocalization.Get(Common.Shop, "Forge", formula.name))
        self:AddWay(card, object:Find("Make"), 1)
        self:AddWay(card, object:Find("MakeMany"), formula.batch)
        self.cards[i] = card
    end
end

function ForgePanel:AddWay(card, object, count)
    local way = { card = card, count = count, button = object:Get(KestNetwork.KestNetButton) }
    way.button:AddListener(function() self:Make(way) end, function() return self:CanMake(way) end, QXUIUtils.ButtonClickError)
    card.ways[#card.ways + 1] = way
end

-- The entries of a recipe as things, with the amounts of so many makings.
local function Times(count, Create)
    local things = Create()
    for _ = 2, count do
        for i, more in ipairs(Create():ToTable()) do things[i - 1]:Merge(more) end
    end
    return things
end

local function CostsOf(formula, count)
    return Times(count, function() return ConsumeFactory.CreateByArray(formula.consumes, 0, 0, nil, ConsumeLock()) end)
end

local function RewardsOf(formula, count)
    return Times(count, function() return RewardFactory.CreateByArray(formula.rewards) end):ToTable()
end

local function ByChance() return KestLocalization.GetUI("PartShop", "ByChance") end

-- The cell would show one of the parts that chance can bring, and the player would take that for the one he gets.
local function Explain(product, cell)
    local text = QXUtils.QualityTextColor(product.quality) .. " " .. product.desc .. "\n" .. ByChance()
    Lobby.OnClick(cell, function()
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
        QXUIUtils.ShowText(text, cell.uiRect)
    end)
end

function ForgePanel:OnEnable() self:Refresh() end

-- Picks are forgotten on all cards, since the part that one card has used up may be picked on another.
function ForgePanel:Refresh()
    local isBatchOpen = QXWorldData.playerBase.level >= ConfigMisc._.ForgeBatch10Level.value
    for _, card in ipairs(self.cards) do
        local product = RewardFactory.CreateByArray(card.formula.rewards)[0]
        for _, way in ipairs(card.ways) do way.costs = CostsOf(card.formula, way.count) end
        card.object:Find("MakeMany"):SetActive(isBatchOpen and card.formula.batch > 1)
        card.object:Find("Product"):Get(RewardGridPanel):Show(product)
        local isByChance = product.clazz == RewardClazz.Part and product.name == ""
        if isByChance then Explain(product, card.object:Find("Product")) end
        Lobby.Write(card.object:Find("Makes"), isByChance and ByChance() or product.desc)
        card.object:Find("Costs"):Get(ConsumeGridListPanel):Show(card.ways[1].costs, function() card.ways[1].button:UpdateState() end)
        for _, way in ipairs(card.ways) do way.button:UpdateState() end
    end
end

function ForgePanel:CanMake(way)
    local isPayable, lack = way.costs:CheckBalanceOrPicked()
    way.button.errorMsg = lack
    return isPayable
end

-- Who hands in parts makes room for the one that he gets.
local function TakesParts(costs)
    for _, cost in ipairs(costs:ToTable()) do
        if cost.clazz == RewardClazz.Part then return true end
    end
    return false
end

function ForgePanel:Make(way)
    local formula, button = way.card.formula, way.button
    local rewards = RewardsOf(formula, way.count)
    if not TakesParts(way.costs) and not Lobby.HasRoom(rewards, button.sceneObject) then return end
    local request = DataAPI.Forge_Create(formula.name, way.costs, rewards)
    self:Refresh()
    if not request or request.isError then return end
    button.sceneObject:Get(ProgressButton):Show(formula.createWaitTime, function()
        Lobby.ShowRewards(KestLocalization.GetUI("Rewards", "Title"), rewards)
    end)
end
