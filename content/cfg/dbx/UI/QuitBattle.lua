-- The pause of a battle, from which the player can leave it.
local function NewDialog(leave)
    local dialog = {}
    dialog.__index = dialog

    function dialog.New(class) return setmetatable({}, class) end

    function dialog:OnLeave()
        KestUISoundPlayer.Play("Click")
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Yes)
        leave(QX2BattleMain.instance)
    end
    return dialog
end

QuitBattle = NewDialog(function(battle) battle:Quit() end)
QuitTutorialBattle = NewDialog(function(battle) battle:TutorialQuit() end)
