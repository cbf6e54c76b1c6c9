-- The way from the home page to the research tree, and the glowing markers, which look at the player's data only when they are told to.
Lobby.ways.Research = {
    level = function() return ConfigMisc._.TechOpenLevelCondition.value end,
    window = "MessageBoxTalentTechTree",
    open = function() QXTalentTechPanel.ShowSubWindow() end,
}

Lobby.ToDo("Research", function() return QXWorldData.talentTech.techPointLeft > 0 end)

Lobby.On("Second", function()
    local page = QXLobbyMain.pageManager.curPage
    if Alive(page) then page.sceneObject:Broadcast("MC_Renew") end
end)
