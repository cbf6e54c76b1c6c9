-- What the galaxy and the chapters build their maps with.
Scenery = {}

local starKinds = { "StarWhite", "StarWhite", "StarBlue", "StarGold", "StarRed" }

-- A layer is seen to move by its share of the camera's way.
local starLayers = { { name = "Backdrop/Stars", way = 0.1, size = 0.35 }, { name = "Backdrop/NearStars", way = 0.2, size = 0.55 } }

-- Stars lie this far to both sides, this far beyond both ends of the way, and on average this far apart along it.
local halfWidth, margin, starGap = 1000, 2000, 400
local starsOfMission = 3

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
        local parent = map:Find(layer.name)
        local span = height * layer.way + 2 * margin
        for i = 1, span / starGap do
            local x, y = math.random(-halfWidth, halfWidth), math.random(span) - margin
            local star = Copy("Model/Space", starKinds[i % #starKinds + 1], parent, x, y)
            local size = layer.size * (0.6 + math.random() * 0.8)
            star.localScale = Vector3(size, size, 1)
        end
    end
end

--- Writes the name of a map, and how many of its stars the player has.
function Scenery.ShowTitle(map, title, stars, missions)
    Lobby.Write(map:Find("MapUI/Heading/Title"), title)
    Lobby.Write(map:Find("MapUI/Heading/Stars"), stars .. " / " .. missions * starsOfMission)
end

--- After fast fights: opens the box from which they were begun. The page can't do that while it still closes their window.
function Scenery.ReopenBox(page, open)
    StartRoutine(function()
        coroutine.yield()
        if not Alive(page) or LobbyPageManager.CurPage ~= page or LobbyPageManager.InSwitching then return end
        page:OnSubWindowClose()
        open()
    end)
end
