-- What the lobby has to know of the maps and their battles.
-- No mode keeps another from being played.
GameModeEnableController = { CheckGameMode = function() return true end }

Lobby.ways.Pirate = {
    level = function() return ConfigMisc._.PirateModeOpenLevelCondition.value end,
    open = function() Lobby.Show("World", "", "BattlePirateInfo") end,
}

Lobby.ToDo("Settlement", QXWorldMapSettlement.ToDoCheckSettlement)
Lobby.ToDo("Base", QXWorldMapSettlement.ToDoCheckSettlement)
Lobby.On("GameRecalc", BattleReport.AfterLogin)
