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
        local card = { formula = formula, object = object, button = object:Find("Make"):Get(KestNetwork.KestNetButton) }
        object.name = formula.name
        Lobby.Write(object:Find("Name"), KestLocalization.Get(Common.Shop, "Forge", formula.name))
        card.button:AddListener(function() self:Make(card) end, function() return self:CanMake(card) end, QXUIUtils.ButtonClickError)
        self.cards[i] = card
    end
end

function ForgePanel:OnEnable() self:Refresh() end

-- Picks are forgotten on all cards, since the part that one card has used up may be picked on another.
function ForgePanel:Refresh()
    for _, card in ipairs(self.cards) do
        local product = RewardFactory.CreateByArray(card.formula.rewards)[0]
        card.costs = ConsumeFactory.CreateByArray(card.formula.consumes, 0, 0, nil, ConsumeLock())
        card.object:Find("Product"):Get(RewardGridPanel):Show(product)
        Lobby.Write(card.object:Find("Makes"), product.desc)
        card.object:Find("Costs"):Get(ConsumeGridListPanel):Show(card.costs, function() card.button:UpdateState() end)
        card.button:UpdateState()
    end
end

function ForgePanel:CanMake(card)
    local isPayable, lack = card.costs:CheckBalanceOrPicked()
    card.button.errorMsg = lack
    return isPayable
end

-- Who hands in parts makes room for the one that he gets.
local function TakesParts(costs)
    for _, cost in ipairs(costs:ToTable()) do
        if cost.clazz == RewardClazz.Part then return true end
    end
    return false
end

function ForgePanel:Make(card)
    local rewards = RewardFactory.CreateByArray(card.formula.rewards):ToTable()
    if not TakesParts(card.costs) and not Lobby.HasRoom(rewards, card.button.sceneObject) then return end
    local request = DataAPI.Forge_Create(card.formula.name, card.costs, rewards)
    self:Refresh()
    if not request or request.isError then return end
    card.button.sceneObject:Get(ProgressButton):Show(card.formula.createWaitTime, function()
        Lobby.ShowRewards(KestLocalization.GetUI("Rewards", "Title"), rewards)
    end)
end
