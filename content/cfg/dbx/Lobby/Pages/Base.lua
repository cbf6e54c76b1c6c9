-- The player's home.
BasePage = Lobby.Class()

function BasePage:OnBattle()
    if LobbyPageManager.HasPage("World") then return Lobby.Show("World") end
    local info = BattleEnterInfo()
    info.id, info.mode = 1, "Mission"
    QXLobbyMain.EnterBattle(info)
end
