-- The brief before a battle.
require("UI/MissionTexts")

MissionBrief = {}
MissionBrief.__index = MissionBrief

function MissionBrief.New(class) return setmetatable({}, class) end
function MissionBrief:Awake(object) self.window = object:Find("Window") end

local function Write(object, text) object:Get(Orrery.Text).text = text end

function MissionBrief:OnEnable()
    local id = QXBattle.missionId
    local mission = QXMissionDefine.Get(QXBattle.gameMode, id, QXBattle.diffcult)
    Write(self.window:Find("Title"), KestLocalization.FormatUIType("MissionBrief", "Title", QXUtils.GetMissionIdStr(id), KestLocalization.GetScene("Mission", "M" .. id)))
    Write(self.window:Find("Message"), MissionTexts.Advice())
    MissionTexts.Show(self.window)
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
