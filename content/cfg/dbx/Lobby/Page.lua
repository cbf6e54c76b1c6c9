-- What the classes of scripted pages and dialogs have in common.
local Shared = {}

--- A class for a KestLuaClassBridge. On a page it hears each step by its name: SceneInit, PreloadInit, Show, SetupSubWindow, Hide, …
function Lobby.Class()
    local class = setmetatable({}, { __index = Shared })
    class.__index = class
    return class
end

function Shared.New(class) return setmetatable({}, class) end

function Shared:Awake(object)
    self.object, self.page = object, object:Get(LobbyPagePanel)
    if self.Init then self:Init() end
end

-- A Show that returns true has opened the page itself, with self.page:ShowPageImp.
function Shared:OnCall(message)
    local step = self[message.name]
    if step and step(self, message.body) == true then return message end
end

function Lobby.Write(object, text)
    object:Get(Orrery.Text).text = text
end
