-- Tells the game at its start that scripts work here.
function LuaCheck() return "LuaCheck=256" end
