function LuaCheck() return "LuaCheck=" .. bit.lshift(1, 8) end
