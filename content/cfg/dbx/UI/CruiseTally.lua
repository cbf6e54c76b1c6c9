-- Tells on the cruise page what the present patrol has earned, and explains the mode at the first visit.
CruiseTally = Lobby.Class()

local introduction = TutorialStateName.CruiseModeTip

function CruiseTally:MC_OnMessage(message)
    if message.name == "Init" then self.fleetId = message.body end
    self:ShowMedals()
    if QXWorldData.userState:HasTutorial(introduction, false) then return end
    DataAPI.UserState_TutorialAdd(introduction)
    QXUIUtils.ShowHelp("Cruise")
end

function CruiseTally:ShowMedals()
    local fleet = QXWorldData.cruiseFleets:Get(self.fleetId)
    local medals = ConfigInlineIcon.Get("CruiseWinPoint") .. (fleet and fleet.winPoint or 0)
    Lobby.Write(self.object, KestLocalization.FormatUIType("Cruise", "Medals", medals))
end
