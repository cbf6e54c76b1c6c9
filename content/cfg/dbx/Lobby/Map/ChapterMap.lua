-- Lays out the missions that the table has for a chapter: a winding route that passes a planet with every three.
require("Class")
require("Lobby/Map/Scenery")

ChapterMap = Class()

-- How many missions there are in each.
local inChapter, inSector, atPlanet = QXConst.missionsInChapter, 15, 3

-- Lengths on the map: up from mission to mission, more between sectors, and how far the route swings to either side.
local step, sectorGap, swing = 1100, 2200, 760
local planetX, piratesX = 1480, 1750

local pointsPerStep = 6

-- The place at which the route begins.
local firstGate = -0.5

-- A place counts the missions of the chapter from 1; between two of them it has a fraction.
local function PointAt(place)
    local sector = math.max(math.floor((place - 1) / inSector), 0)
    local gaps = sector + math.max(place - (sector + 1) * inSector, 0)
    return Vector3(swing * math.sin((place - 0.5) * math.pi / atPlanet), (place - 1) * step + gaps * sectorGap, 0)
end

local function Route(from, to)
    local points = {}
    for i = from * pointsPerStep, to * pointsPerStep do points[#points + 1] = PointAt(i / pointsPerStep) end
    return points
end

--- Fills the empty map of a chapter's scene.
function ChapterMap.Build(object, chapter)
    local self = setmetatable({ object = object, chapter = chapter, before = (chapter - 1) * inChapter }, ChapterMap)
    self.count = math.max(math.min(QXMissionDefine.misssionCount - self.before, inChapter), 0)
    self.main, self.things = object:Get(QXWorldMapMain), object:Find("Things")
    for place = 1, self.count do self:AddMission(place) end
    for first = 1, self.count, atPlanet do self:AddPlanet(first) end
    self:AddGates()
    self:AddEnd()
    object:Find("Route"):Get(Orrery.LineRenderer).points = Route(firstGate, self.count + 1)
    object:Find("Grid"):Get(QXDifficultParticleEffect).chapterId = chapter
    object:Find("Camera"):Get(QXWorldMapCamera).worldYEnd = math.max(PointAt(self.count).y, 0)
    Scenery.AddStars(object, PointAt(self.count).y)
    return self
end

function ChapterMap:Has(mission) return mission > self.before and mission <= self.before + self.count end
function ChapterMap:PointOf(mission) return PointAt(mission - self.before) end

function ChapterMap:AddMission(place)
    local id, point = self.before + place, PointAt(place)
    local node = Scenery.Put(point.x > 0 and "Mission" or "MissionLeft", self.things, point.x, point.y)
    node.name = tostring(id)
    local ship = IconCacheManager.UnitIcon(QXMissionDefine.Get("Mission", id, 0).units[0].name)
    if ship then node:Find("AlienUnit"):Get(Orrery.SpriteRenderer).sprite = ship end
    self.main.missionIcons:Add(node:Find("MissionIcon"):Get(QXMissionIcon))
end

-- A planet on the map looks like the one over which the battles of its missions are fought.
function ChapterMap:AddPlanet(first)
    local middle = PointAt(first + 1)
    local side = middle.x > 0 and -1 or 1
    local last = self.before + first + atPlanet - 1
    local number = last / atPlanet
    local planet = Scenery.Put("Planet", self.things, side * planetX, middle.y)
    local model = KestResourceManager.instance:LoadAsset_SceneObject("Model/Planet", tostring(number))
    if model then planet:Find("Globe"):Get(Orrery.SpriteRenderer).sprite = model.children[0]:Get(Orrery.SpriteRenderer).sprite end
    Scenery.Write(planet:Find("Name"), KestLocalization.GetScene("M" .. number))
    planet:Find("Occupied").name = tostring(last)
    planet:Find("Flag"):SetActive(QXWorldData.settlement:IsSettlement(last))
    Scenery.Put("Center", self.things, 0, middle.y)
    if number % 2 == 0 then self:AddPirates(side, middle.y, last, number / 2) end
end

-- Pirates lurk behind every other planet once its last mission is won; their two sets take turns along the route.
function ChapterMap:AddPirates(side, planetY, mission, number)
    local pirates = Scenery.Put("Pirate", self.things, side * piratesX, planetY + 1.45 * step):Get(QXMissionPirate)
    pirates.conditionMission = mission
    pirates.showSub = (number + 1) % 2
    self.main.missionPirate:Add(pirates)
end

-- A gate names each sector, and has arrows to the gates before and after it.
function ChapterMap:AddGates()
    local gates = {}
    for first = 1, self.count, inSector do
        local gate = Scenery.Put("Gate", self.things, 0, PointAt(first).y - 1.5 * step)
        gates[#gates + 1] = gate
        Scenery.Write(gate:Find("Name"), KestLocalization.FormatUIType("Map", "Sector", #gates))
    end
    for i = 2, #gates do
        self:AddArrow(gates[i - 1], gates[i], i)
        self:AddArrow(gates[i], gates[i - 1], i - 1)
    end
end

function ChapterMap:AddArrow(from, to, sector)
    local arrow = Scenery.Put("Arrow", self.things, 0, 0)
    local switch = arrow:Get(QXWorldMapChapterSwitch)
    switch.from, switch.to = from, to
    Scenery.Write(arrow:Find("Label/Text"), tostring(sector))
    if to.localPosition.y < from.localPosition.y then arrow:Find("Label/Text").localAngle = 180 end
end

function ChapterMap:AddEnd()
    local sign = Scenery.Put("End", self.things, 0, PointAt(self.count).y + 2 * step)
    local isLast = self.before + self.count >= QXMissionDefine.misssionCount
    Scenery.Write(sign:Find("Text"), KestLocalization.GetUI("Map", isLast and "StoryEnds" or "StoryGoesOn"))
end

--- The first mission that isn't passed, or else the last one.
function ChapterMap:Front(difficulty)
    local id = self.before + 1
    while self:Has(id + 1) and QXWorldData.missionPass:IsPass(id, difficulty) do id = id + 1 end
    return id
end

--- Lights the route up to the front, and counts the stars.
function ChapterMap:ShowProgress(difficulty)
    self.object:Find("Way"):Get(Orrery.LineRenderer).points = Route(firstGate, self:Front(difficulty) - self.before)
    local stars = QXWorldData.missionPass:GetChapterStarCount(self.chapter, difficulty)
    Scenery.ShowTitle(self.object, KestLocalization.GetScene("Chapter" .. self.chapter), stars, self.count)
end
