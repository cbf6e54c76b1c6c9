-- What the lobby's scene asks of the scripts. Each file of Lobby/Features is loaded by itself, and joins in with Lobby.On and Lobby.ToDo.
Lobby = {}

local mainPages = { "Item", "Base", "World", "FleetView", "Shop" }
local listeners = { Awake = {}, Start = {}, GameRecalc = {}, GoBack = {}, Second = {}, Minute = {}, Battle = {} }
local toDoChecks = {}

--- Runs a function; a mistake in it is logged and costs nobody else his turn.
function Lobby.Try(act)
    local isSound, answer = xpcall(act, debug.traceback)
    if isSound then return answer end
    KestLog.Error(tostring(answer))
end

--- Calls a function at each Awake, Start, GameRecalc or GoBack of the lobby, each Second or Minute while the player is logged in,
--- or when a Battle begins.
function Lobby.On(event, listener)
    table.insert(listeners[event], listener)
end

function Lobby.Raise(event)
    local list = listeners[event]
    for i = 1, #list do Lobby.Try(list[i]) end
end

--- Adds a function that says whether there is something to do in a place: a main page, or a way on the home page.
function Lobby.ToDo(place, check)
    toDoChecks[place] = toDoChecks[place] or {}
    table.insert(toDoChecks[place], check)
end

local nothing, something = ToDoTipsType.None, ToDoTipsType.Normal

--- The marker of a place. A check answers true or false, or with the ToDoTipsType that it wants.
function Lobby.MarkerOf(place)
    local checks = toDoChecks[place]
    if not checks or not GameClient.isLoginOK then return nothing end
    for i = 1, #checks do
        local answer = Lobby.Try(checks[i])
        if answer == true then return something end
        if answer and answer ~= nothing then return answer end
    end
    return nothing
end

function Lobby.Show(page, subLabel, data)
    QXLobbyMain.pageManager:Show(page, subLabel or "", data)
end

function LobbyAwake()
    LobbyPageManager.SetMainPages(mainPages, "Base", function(label) return Lobby.MarkerOf(mainPages[label + 1]) end)
    Lobby.Raise("Awake")
end

function LobbyStart() Lobby.Raise("Start") end
function LobbyGameRecalc() Lobby.Raise("GameRecalc") end
function LobbyGoBack() Lobby.Raise("GoBack") end

-- The home page is open from the first level on.
ColonyList = { IsUnlock = function() return true end }

--- The ways on the home page, by their names in its template: a `page`, or a function `open` and the `window` that it opens;
--- and a function that gives its `level`.
Lobby.ways = {
    UnitEditor = { page = "UnitEditor" },
    Armory = { page = "PartShop" },
    Settlement = { page = "Settlement" },
    Cruise = { page = "Cruise", level = function() return ConfigMisc._.CruiseModeOpenLevelCondition.value end },
    Endless = { page = "Endless", level = function() return ConfigMisc._.EndlessModeOpenLevelCondition.value end },
    P5v5 = { page = "P5v5" },
}

function Lobby.Exists(way)
    return way ~= nil and (way.open ~= nil or LobbyPageManager.HasPage(way.page))
end

--- The level that the base needs for a way.
function Lobby.LevelOf(way)
    return way.level and way.level() or 0
end

--- The entries of the dialog "More", each with an icon in GUI/Lobby/Icon and a text of the type More.
Lobby.more = {
    { name = "Option", open = function() KestModalDialogManager.ShowWindow("MessageBoxOption") end },
    { name = "Mail", open = function() Lobby.Show("Mail") end },
    { name = "Book", open = function() Lobby.Show("Book") end },
    { name = "Privacy", open = function() KestModalDialogManager.ShowWindow("MessageBoxPrivacyPolicy") end },
}

require("Lobby/Page")
require("Lobby/Rewards")
require("Lobby/Chests")
require("Lobby/Timers")

for _, name in ipairs(KestLua.KestLuaClient.ScriptsIn("Lobby/Features"):ToTable()) do
    Lobby.Try(function() require("Lobby/Features/" .. name) end)
end
