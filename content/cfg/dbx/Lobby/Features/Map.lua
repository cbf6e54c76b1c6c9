-- What the lobby has to know of the maps and their battles.
Lobby.ways.Pirate = {
    level = function() return ConfigMisc._.PirateModeOpenLevelCondition.value end,
    window = "MessageBoxBattlePirateInfo",
    open = function() Lobby.Show("World", "", "BattlePirateInfo") end,
}

Lobby.ToDo("Settlement", QXWorldMapSettlement.ToDoCheckSettlement)
Lobby.ToDo("Base", QXWorldMapSettlement.ToDoCheckSettlement)

-- A game that was closed on a hard chapter has stored the flag, which would make the computer harder in every mode.
Lobby.On("Awake", function() QXSetting.SetHardMode(false) end)
