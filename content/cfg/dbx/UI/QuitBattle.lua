-- The pause of a battle, from which the player can leave it.
require("Class")

local function NewDialog(leave)
    local dialog = Class()

    function dialog:OnLeave()
        KestUISoundPlayer.Play("Click")
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Yes)
        leave()
    end
    return dialog
end

QuitBattle = NewDialog(function() QX2BattleMain.instance:Quit() end)
QuitTutorialBattle = NewDialog(function() QX2BattleMain.instance:TutorialQuit() end)
QuitCruiseBattle = NewDialog(function() QXBattleCruiseMain.instance:Quit() end)
QuitP5v5Battle = NewDialog(function() QXBattleP5v5Main.instance:Quit() end)
