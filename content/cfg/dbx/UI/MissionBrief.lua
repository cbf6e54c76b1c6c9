-- The brief before a battle.
MissionBrief = {}
MissionBrief.__index = MissionBrief

function MissionBrief.New(class) return setmetatable({}, class) end
function MissionBrief:Awake(object) self.window = object:Find("Window") end

local function Write(object, text) object:Get(Orrery.Text).text = text end

local function QuestText(kind, param)
    if kind == "WinInTime" then return KestLocalization.FormatUIType("MissionQuest", kind, math.floor(param / 60), string.format("%02d", param % 60)) end
    return KestLocalization.FormatUIType("MissionQuest", kind, param)
end

function MissionBrief:OnEnable()
    local id = QXBattle.missionId
    local mission = QXMissionDefine.Get(QXBattle.gameMode, id, QXBattle.diffcult)
    local quest = mission.quest
    Write(self.window:Find("Title"), KestLocalization.FormatUIType("MissionBrief", "Title", QXUtils.GetMissionIdStr(id)))
    Write(self.window:Find("Message"), KestLocalization.GetUI("MissionBrief", "Mission" .. id))
    -- Some missions are won in another way than by the enemy's base.
    local first = quest.missionMode ~= "" and quest.missionMode or tostring(quest.quest1)
    Write(self.window:Find("Quest0/Text"), QuestText(first, quest.questParam1))
    Write(self.window:Find("Quest1/Text"), QuestText(tostring(quest.quest2), quest.questParam2))
    Write(self.window:Find("Quest2/Text"), QuestText(tostring(quest.quest3), quest.questParam3))
    self:ShowEnemies(mission.units)
end

function MissionBrief:ShowEnemies(units)
    local row, shown = self.window:Find("Enemies"), 0
    for _, unit in ipairs(units:ToTable()) do
        if unit.name ~= "" and unit.name ~= "None" then
            if #row.children == shown then Orrery.SceneObject.Instantiate(row.children[0], row) end
            local slot = row.children[shown]
            slot:SetActive(true)
            slot:Find("Icon"):Get(Orrery.Image).sprite = KestResourceManager.instance:LoadAsset_Sprite("GUI/UnitIcon", unit.name)
            shown = shown + 1
        end
    end
    for i = shown, #row.children - 1 do row.children[i]:SetActive(false) end
end
