-- Rolls new affixes for an immortal part. Each roll is paid; the part changes only when the player takes one.
MessageBoxImmortalityRecast = Lobby.Class()

local dialogName = "MessageBoxImmortalityRecast"
local essenceCost = 10
local affixCount, raisedAffixCount = 3, 4

-- Suffix and prefix of each quality, from the best down: their weights, and how often each comes at most.
local weights = { 1, 2, 4, 7, 12, 18, 14, 18, 0, 0 }
local limits = { 1, 1, 1, 2, 2, 3, 3, 3, 0, 0 }

-- The last roll that was paid and not refused. A new login closes the dialog without its question.
local lastRoll

local function EssenceLeft() return QXWorldData.items:get_Item(PlayerItemName.ImmortalityMaterial) end

local function ShowDialog()
    local dialog = KestModalDialogManager.ShowWindow(dialogName)
    local window = KestLua.KestLuaClassBridge.GetComponent(dialog.sceneObject, dialogName)
    dialog.exitCall = function() window:OnLeft() end
    return window
end

function MessageBoxImmortalityRecast.ShowWindow(recast) ShowDialog():Open(recast, {}) end

-- Whether the server has taken the price of a roll, and the player still has the part as it was.
local function CanBeTaken(roll)
    local parts = QXWorldData.parts
    return roll.player == DataUser.instance.id and EssenceLeft() <= roll.essenceLeft
        and parts.all:ContainsKey(roll.partId) and parts:Get(roll.partId).affixStr == roll.oldAffixes
end

Lobby.On("GameRecalc", function()
    while lastRoll and not CanBeTaken(lastRoll) do lastRoll = lastRoll.before end
    if not lastRoll then return end
    lastRoll.isTaken = false
    ShowDialog():Open(PartRecast(QXWorldData.parts:Get(lastRoll.partId), lastRoll.isUp), lastRoll.affixes)
end)

-- A roll has been paid, so the dialog stays in view until the player has said that he doesn't want it.
function MessageBoxImmortalityRecast:OnLeft()
    if #self.rolled == 0 then return end
    ShowDialog()
    Lobby.Ask(KestLocalization.GetUI("Forge", "LeaveQuestion"), function()
        self.rolled = {}
        -- One that he took before is still his, should the server never have heard of that.
        while lastRoll and not lastRoll.isTaken do lastRoll = lastRoll.before end
        KestModalDialogManager.ExitWindow(dialogName, ModalDialogExitCode.Close)
    end)
end

local function ShowAffixes(list, affixes)
    local template = KestResourceManager.instance:LoadAsset_SceneObject("GUI/Parts/Info", "PartAffixRow")
    list:DestroyChildren()
    for _, affix in ipairs(affixes) do Orrery.SceneObject.Instantiate(template, list):Get(PartAffixPanel):Init(affix, true) end
end

local function AffixesOf(part)
    local affixes = {}
    for _, id in ipairs(part.affixIds:ToTable()) do affixes[#affixes + 1] = InfoAffix.Get(id) end
    return affixes
end

--- What taking the affixes costs when that raises the quality: the legendary part comes first.
local function RaiseCosts()
    local legendary = InfoConsume()
    legendary.clazz, legendary.quality = RewardClazz.Part, PartQuality.Legendary6
    return { ConsumeFactory.Create(legendary), ConsumePlayerItem(PlayerItemName.Q10PartCreater, 1) }
end

-- Who has no such part can't be told to pick one.
local function LackOf(cost)
    if cost.isBalanceEnoughOrHasPickable then return cost.checkFailMsg end
    return KestLocalization.FormatSceneType("Msg", "AmountNoEnough", cost.nameText)
end

--- Refuses above the button, with what is missing, unless each cost has the state that is asked for.
local function CanPay(costs, state, button)
    for _, cost in ipairs(costs) do
        if not cost[state] then
            QXUIUtils.Refuse(LackOf(cost), button.uiRect)
            return false
        end
    end
    return true
end

function MessageBoxImmortalityRecast:Open(recast, affixes)
    self.recast = recast
    self.rollCost = ConsumePlayerItem(PlayerItemName.ImmortalityMaterial, essenceCost)
    self.raiseCosts = recast.isUp and RaiseCosts() or {}
    self.costs = { self.rollCost, unpack(self.raiseCosts) }
    self:ShowRoll(affixes)
end

function MessageBoxImmortalityRecast:ShowRoll(affixes)
    local body, part = self.object:Find("Window/Body"), self.recast.partQ10
    self.rolled = affixes
    body:Find("Part"):Get(PartGridButton):Show(part, PartGridButtonClickMode.None, nil, nil, nil, false)
    body:Find("Costs"):Get(ConsumeGridListPanel):Show(self.costs, nil)
    ShowAffixes(body:Find("List/Content/Old"), AffixesOf(part))
    ShowAffixes(body:Find("List/Content/New"), affixes)
    self.object:Find("Window/Buttons/Take"):SetActive(#affixes > 0)
end

function MessageBoxImmortalityRecast:OnRoll()
    -- A roll that can't be taken would be paid in vain.
    if not CanPay(self.costs, "isBalanceEnoughOrHasPickable", self.object:Find("Window/Buttons/Roll")) then return end
    local request = DataAPI.Forge_Create("RecastRoll", { self.rollCost }, {})
    if not request or request.isError then return end
    local part, isUp = self.recast.partQ10, self.recast.isUp
    local isRaised = isUp or part.quality > PartQuality.ImmortalSet11
    local affixes = self.recast:GenerateRandomAffix(weights, limits, isRaised and raisedAffixCount or affixCount):ToTable()
    lastRoll = {
        player = DataUser.instance.id, essenceLeft = EssenceLeft(),
        partId = part.id, oldAffixes = part.affixStr, isUp = isUp, affixes = affixes,
        -- Still the player's where the price of the new one never reaches the server.
        before = lastRoll,
    }
    QXAudioPlayer.PlayOneShot(QXAudio.UIAffix)
    self:ShowRoll(affixes)
end

function MessageBoxImmortalityRecast:OnTake()
    if not CanPay(self.raiseCosts, "isBalanceEnoughOrPicked", self.object:Find("Window/Buttons/Take")) then return end
    if self.recast.isUp then self.recast.partQ6 = self.raiseCosts[1].picked end
    self.recast:Recast(self.rolled)
    lastRoll.isTaken = true
    self.recast:ReLoadPartView()
    QXAudioPlayer.PlayOneShot(QXAudio.UILevelUp)
    self:Open(PartRecast(self.recast.partQ10, false), {})
end
