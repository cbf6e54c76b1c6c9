-- Marks the home page while there is something to do behind one of its open ways.
Lobby.ToDo("Base", function()
    for name, way in pairs(Lobby.ways) do
        if Lobby.MarkerOf(name) ~= ToDoTipsType.None and Lobby.LevelOf(way) <= QXWorldData.playerBase.level then return true end
    end
end)
