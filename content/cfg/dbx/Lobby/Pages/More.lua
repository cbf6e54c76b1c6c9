-- The dialog with all that has no place on a page.
MoreDialog = Lobby.Class()

function MoreDialog:Init()
    for _, entry in ipairs(Lobby.more) do self:Add(entry) end
    self:Add({ name = "Quit", open = function() QXLobbyMain.instance:AskToQuit() end })
end

function MoreDialog:Add(entry)
    local template = KestResourceManager.instance:LoadAsset_SceneObject("GUI/Lobby", "MoreEntry")
    local line = Orrery.SceneObject.Instantiate(template, self.object:Find("Window/Entries"))
    line.name = entry.name
    Lobby.Paint(line:Find("Icon"), IconCacheManager.GetIcon("GUI/Lobby/Icon", entry.name))
    Lobby.Write(line:Find("Text"), KestLocalization.GetUI("More", entry.name))
    Lobby.OnClick(line, function()
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
        self.object:Get(KestModalDialog):Exit()
        entry.open()
    end)
end
