-- What the classes of scripted pages and dialogs have in common.
require("Class")

local Shared = {}
local shown

-- The page that is seen also hears EachSecond.
Lobby.On("Second", function() if shown and shown.EachSecond then shown:EachSecond() end end)

--- A class for a KestLuaClassBridge. On a page it hears each step by its name: SceneInit, PreloadInit, Show, SetupSubWindow, Hide, …
function Lobby.Class()
    return setmetatable(Class(), { __index = Shared })
end

function Shared:Awake(object)
    self.object, self.page = object, object:Get(LobbyPagePanel)
    if self.Init then self:Init() end
end

-- Buttons keep the functions of a page, and the page keeps them: neither heap can free such a ring by itself.
function Shared:OnDestroy()
    if shown == self then shown = nil end
    for key in pairs(self) do self[key] = nil end
end

-- A Show that returns true has opened the page itself, with self.page:ShowPageImp.
function Shared:OnCall(message)
    if message.name == "Show" then shown = self end
    if message.name == "Hide" and shown == self then shown = nil end
    local step = self[message.name]
    if step and step(self, message.body) == true then return message end
end

--- Has the page that is seen show what was changed from outside it.
function Lobby.RefreshPage()
    if shown and shown.Refresh then shown:Refresh() end
end

function Lobby.Write(object, text)
    object:Get(Orrery.Text).text = text
end

function Lobby.Paint(object, sprite)
    object:Get(Orrery.Image).sprite = sprite
end

function Lobby.Tint(object, color)
    object:Get(Orrery.Graphic).color = color
end

--- Lets a button do this and nothing else, also one of a cell that showed another entry before.
function Lobby.OnClick(object, action)
    object:Get(Orrery.Button).clicked:Set(action)
end

--- Runs an action if the player says yes to a question.
function Lobby.Ask(question, action)
    local box = KestModalDialogManager.ShowWindow_MessageBoxYesNo():ShowMsgWithText(question)
    box.exitCall = function() if box.exitCode == ModalDialogExitCode.Yes then action() end end
end

--- Tabs for ShowPageImp, of which the one with a name or else the first is on; `choose` gets the name of each that comes on.
function Lobby.Tabs(names, chosen, choose)
    local tabs = {}
    for i, name in ipairs(names) do
        tabs[i] = LobbyPageGuideToggleButtonInfo(name, function(isOn) if isOn then choose(name) end end)
    end
    LobbyPageGuideToggleButtonInfo.SetValue(tabs, chosen, 0)
    return tabs
end
