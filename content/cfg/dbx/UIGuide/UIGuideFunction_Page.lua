-- Lets a step of the guide wait until the lobby rests on `page`; with `goes` it also takes the player there.
require("Class")

UIGuideFunction_Page = Class()

-- Seconds after which the stage is given up, since the step before hasn't led there.
local patience = 10

function UIGuideFunction_Page:Init(parameters)
    self.page, self.goes = parameters:GetStr("page", ""), parameters:GetBool("goes", false)
    self.since = Orrery.Time.unscaledNow
end

function UIGuideFunction_Page:EnterCondition()
    local pages = QXLobbyMain.pageManager
    if LobbyPageManager.InSwitching or pages.pageSwitchMask.takesPointer then return false end
    if pages.curPageName == self.page then return true end
    if self.goes then
        Lobby.Show(self.page)
    elseif Orrery.Time.unscaledNow - self.since > patience then
        KestUIGuide.Close()
    end
    return false
end
