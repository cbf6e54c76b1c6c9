-- The first script: it runs when the client has started its scripts, before the player signs in.
LuaCodeVerison = "1"

function Main()
end
