-- Marks the hold while there are chests in it.
local chests

Lobby.ToDo("Item", function()
    if not chests then
        chests = {}
        for _, item in ipairs(InfoPlayerItem.all:ToTable()) do
            if Chests.IsChest(item.name) then chests[#chests + 1] = item.name end
        end
    end
    for i = 1, #chests do
        if QXWorldData.items:get_Item(chests[i]) > 0 then return true end
    end
end)
