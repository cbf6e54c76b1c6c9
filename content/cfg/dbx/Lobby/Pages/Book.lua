-- The codex as a page.
BookPage = Lobby.Class()

local handbook = {
    { key = "Lanes", folder = "GUI/UnitIcon", picture = "Human_Cruiser" },
    { key = "Classes", folder = "GUI/UnitIcon", picture = "Human_Fighter" },
    { key = "Fuel", folder = "GUI/PlayerItemIcon", picture = "FuelBox" },
    { key = "Blueprints", folder = "GUI/CommonIcon", picture = "Blueprint" },
    { key = "Parts", folder = "GUI/PartIcon", picture = "Cannon" },
    { key = "Stars", folder = "GUI/Icon", picture = "Star" },
    { key = "Affixes", folder = "GUI/OperIcon/Part", picture = "AffixRecast" },
    { key = "Sets", folder = "GUI/PartIcon", picture = "VanguardGun" },
    { key = "Damage", folder = "GUI/PartIcon", picture = "RocketPod" },
    { key = "Research", folder = "GUI/UIIcon/PageGuideLabelIcon", picture = "TalentTech" },
    { key = "Patrols", folder = "GUI/PlayerItemIcon", picture = "CruiseWinPoint" },
    { key = "Arena", folder = "GUI/PlayerItemIcon", picture = "P5v5WinPoint" },
    { key = "Endless", folder = "GUI/PlayerItemIcon", picture = "EndlessWinPoint" },
    { key = "Chests", folder = "GUI/PlayerItemIcon", picture = "PartGoldenChest" },
    { key = "Station", folder = "GUI/Lobby/Home", picture = "Station" },
    { key = "Home", folder = "Model/Planet/Sprite", picture = "1" },
    { key = "Moon", folder = "Model/Planet/Sprite", picture = "0" },
    { key = "Aliens", folder = "GUI/UnitIcon", picture = "Alien_Boss1" },
}

local function Handbook()
    local topics = {}
    for i, entry in ipairs(handbook) do
        topics[i] = {
            file = Common.Book, type = "Default", key = entry.key, title = KestLocalization.Get(Common.Book, "Title", entry.key),
            picture = IconCacheManager.GetIcon(entry.folder, entry.picture),
        }
    end
    return topics
end

local function Ships()
    local topics = {}
    for _, name in ipairs(QXWorldData.units.allUnitNames:ToTable()) do
        if KestLocalization.GetNullIfNull(KestLocalization.Core, "UnitDesc", name) then
            topics[#topics + 1] = {
                file = KestLocalization.Core, type = "UnitDesc", key = name, title = InfoGenericUnitResearch.GetNameText(name),
                picture = IconCacheManager.GetIcon(name:find("^Base") and "GUI/SkillIcon" or "GUI/UnitIcon", name),
            }
        end
    end
    return topics
end

function BookPage:Init()
    self.list = self.object:Find("Body/List"):Get(Orrery.RecyclingList)
end

function BookPage:Show(call)
    local tabs = Lobby.Tabs({ "BookGuide", "BookShips" }, call.subLabel, function(tab)
        local topics = tab == "BookGuide" and Handbook() or Ships()
        self.list:Show(#topics, function(cell) self:Fill(cell.sceneObject, topics[cell.index + 1]) end)
        self:Read(topics[1])
    end)
    self.page:ShowPageImp(nil, tabs, "", nil, call.newOpenOrGoBack)
    return true
end

function BookPage:Fill(cell, topic)
    cell.name = topic.key
    Lobby.Write(cell:Find("Text"), topic.title)
    Lobby.Paint(cell:Find("Icon"), topic.picture)
    cell:Find("Selected"):SetActive(topic == self.topic)
    Lobby.OnClick(cell, function()
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick)
        self:Read(topic)
    end)
end

function BookPage:Read(topic)
    self.topic = topic
    self.page.mainPanel:Show(topic.file, topic.type, topic.key, topic.title)
    Lobby.Paint(self.object:Find("Body/Codex/Picture"), topic.picture)
    self.list:Refresh()
end
