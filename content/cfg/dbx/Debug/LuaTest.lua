-- The scripts' end of the developer's buttons "Lua": whatever arrives is shown as a notice.
require("Class")

local function Tell(message)
    KestMsgScrollManager.ShowMsg(message.name .. ": " .. message.body)
end

local function NewListener()
    local listener = Class()

    function listener:OnCall(message) Tell(message) end
    return listener
end

LuaTest_Code2Lua_Panel = NewListener()
LuaTest_Lua_Panel = NewListener()

function LuaTest_Lua_Panel:Awake(object, bridge)
    self.routes = object:Find("Routes")
    bridge:RegisterMessage({ "LuaTest.Command" })
end

function LuaTest_Lua_Panel:OnClickOpen() self.routes:SetActive(not self.routes.activeSelf) end
function LuaTest_Lua_Panel:OnMessage(message) Tell(message) end
function LuaTest_Lua_Panel:MC_OnMessage(message) Tell(message) end

function LuaTest_Function(object)
    KestMsgScrollManager.ShowMsg("LuaTest_Function: " .. object.name)
end
