-- Says whether a battle of a mode may begin now. No mode of this game binds the fleet, so none locks another out.
GameModeEnableController = {}

function GameModeEnableController.CheckGameMode(mode) return true end
