-- The first script: it runs when the client has started its scripts, before the player signs in.
LuaCodeVerison = "1"

require("GameLoader")
require("Account/WebTextMsgBox")
require("Battle/Bosses")
require("Battle/Lanes")
require("Battle/Settlement")
require("Battle/Talents")
require("Player/QXWorldData2")
require("Lobby/Lobby")

function Main()
    if KestAppTool.chlName == "Test" then require("Debug/TestPurchase") end
end

-- The battle calls these when it begins, and in each of its frames.
function BattleInit()
    Lobby.Raise("Battle")
    Bosses.Init()
    Talents.Init()
end

function BattleUpdate()
    Lanes.Update()
end
