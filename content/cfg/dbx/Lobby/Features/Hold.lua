-- Marks the hold while there are chests in it.
local chests

local function ChestNames()
    local names = {}
    for _, item in ipairs(InfoPlayerItem.all:ToTable()) do
        if Chests.IsChest(item.name) then names[#names + 1] = item.name end
    end
    return names
end

Lobby.ToDo("Item", function()
    -- The tables aren't loaded yet when this file runs.
    chests = chests or ChestNames()
    for i = 1, #chests do
        if QXWorldData.items:get_Item(chests[i]) > 0 then return true end
    end
end)
