-- Dismantles the unique parts that the player has to spare.
UniqueResolvePanel = Lobby.Class()

local function Spare() return PartWarehouseSelectMsgBox.Spare():SetQuality(PartQuality.Unique9) end

function UniqueResolvePanel:OnEnable()
    Lobby.Write(self.object:Find("Held"), KestLocalization.FormatUIType("PartShop", "UniqueHeld", #Spare():Get()))
end

function UniqueResolvePanel:OnChoose()
    PartWarehouseSelectMsgBox.Open(function(parts)
        Lobby.Ask(KestLocalization.FormatUIType("PartShop", "UniqueQuestion", #parts), function() self:Resolve(parts) end)
    end):ShowMultiSelect(Spare(), 0, true)
end

function UniqueResolvePanel:Resolve(parts)
    self.object.parent:Get(LobbyPagePanel).partShopMainPanel:_Resolve(self.object:Find("Choose"):Get(ProgressButton), parts)
    self:OnEnable()
end
