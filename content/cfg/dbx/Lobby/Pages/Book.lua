-- The codex as a page.
BookPage = Lobby.Class()

local handbook = { "Lanes", "Fuel", "Blueprints", "Parts", "Chests", "Station", "Home", "Moon", "Aliens" }

local function Handbook()
    local topics = {}
    for i, key in ipairs(handbook) do
        topics[i] = { file = Common.Book, type = "Default", key = key, title = KestLocalization.Get(Common.Book, "Title", key) }
    end
    return topics
end

local function Ships()
    local topics = {}
    for _, name in ipairs(QXWorldData.units.allUnitNames:ToTable()) do
        if KestLocalization.GetNullIfNull(KestLocalization.Core, "UnitDesc", name) then
            local title = InfoGenericUnitResearch.GetNameText(name)
            topics[#topics + 1] = { file = KestLocalization.Core, type = "UnitDesc", key = name, title = title }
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
    cell:Find("Selected"):SetActive(topic == self.topic)
    Lobby.OnClick(cell, function()
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1)
        self:Read(topic)
    end)
end

function BookPage:Read(topic)
    self.topic = topic
    self.page.mainPanel:Show(topic.file, topic.type, topic.key, topic.title)
    self.list:Refresh()
end
