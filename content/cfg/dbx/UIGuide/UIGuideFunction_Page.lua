-- Lets a step of the guide wait until the lobby rests on `page`; with `goes` it also takes the player there.
UIGuideFunction_Page = {}
UIGuideFunction_Page.__index = UIGuideFunction_Page

function UIGuideFunction_Page.New(class) return setmetatable({}, class) end

function UIGuideFunction_Page:Init(parameters)
    self.page, self.goes = parameters:GetStr("page", ""), parameters:GetBool("goes", false)
end

function UIGuideFunction_Page:EnterCondition()
    local pages = QXLobbyMain.pageManager
    if LobbyPageManager.InSwitching or pages.pageSwitchMask.takesPointer then return false end
    if pages.curPageName == self.page then return true end
    if self.goes then Lobby.Show(self.page) end
    return false
end
