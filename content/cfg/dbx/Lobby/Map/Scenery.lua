-- What the galaxy and the chapters build their maps with.
Scenery = {}

local starKinds = { "StarWhite", "StarWhite", "StarBlue", "StarGold", "StarRed" }

-- A layer is seen to move by its share of the camera's way.
local starLayers = { { name = "Backdrop/Stars", way = 0.1, size = 0.35 }, { name = "Backdrop/NearStars", way = 0.2, size = 0.55 } }

local function Copy(folder, name, parent, x, y)
    local copy = Orrery.SceneObject.Instantiate(KestResourceManager.instance:LoadAsset_SceneObject(folder, name), parent)
    copy.localPosition = Vector3(x, y, copy.localPosition.z)
    return copy
end

--- Puts a template of Lobby/Map somewhere, at the depth that it has.
function Scenery.Put(name, parent, x, y) return Copy("Lobby/Map", name, parent, x, y) end

function Scenery.Write(object, text) object:Get(Orrery.TextMesh).text = text end

--- Scatters stars over the near layers of a map's backdrop, as far as its camera can go.
function Scenery.AddStars(map, height)
    for _, layer in ipairs(starLayers) do
        local parent, span = map:Find(layer.name), height * layer.way + 4000
        for i = 1, span / 400 do
            local star = Copy("Model/Space", starKinds[i % #starKinds + 1], parent, math.random(-1000, 1000), math.random(span) - 2000)
            local size = layer.size * (0.6 + math.random() * 0.8)
            star.localScale = Vector3(size, size, 1)
        end
    end
end

--- Writes the name of a map, and how many of its stars the player has.
function Scenery.ShowTitle(map, title, stars, missions)
    Lobby.Write(map:Find("MapUI/Heading/Title"), title)
    Lobby.Write(map:Find("MapUI/Heading/Stars"), stars .. " / " .. missions * 3)
end

--- Does something that the page can't do while it closes a sub-window.
function Scenery.NextFrame(page, action)
    StartRoutine(function()
        coroutine.yield()
        if Alive(page) and LobbyPageManager.CurPage == page and not LobbyPageManager.InSwitching then action() end
    end)
end
