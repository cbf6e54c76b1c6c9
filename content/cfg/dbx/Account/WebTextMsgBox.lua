-- Shows a text of help by its key. The texts come with the game, so they are there without a server.
WebTextMsgBox = {}

local aliases = { ["forget-password"] = "ForgetPasswordSolution" }

function WebTextMsgBox.ShowMessageBox(key, title)
    local text = KestLocalization.GetUI("WebText", aliases[key] or key)
    KestModalDialogManager.ShowWindow_MessageBoxOK():ShowLabelWithText(title):ShowMsgWithText(text)
end
