-- Marks the home page while there is something to do behind one of its open ways.
function Lobby.Exists(way)
    return way ~= nil and (way.open ~= nil or LobbyPageManager.HasPage(way.page))
end

function Lobby.LevelOf(way)
    return way.level and way.level() or 0
end

Lobby.ToDo("Base", function()
    for name, way in pairs(Lobby.ways) do
        if Lobby.MarkerOf(name) ~= ToDoTipsType.None and Lobby.LevelOf(way) <= QXWorldData.playerBase.level then return true end
    end
end)
