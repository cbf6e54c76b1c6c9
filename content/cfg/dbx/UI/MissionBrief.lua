-- The brief before a battle.
require("Class")
require("UI/MissionTexts")

MissionBrief = Class()

function MissionBrief:Awake(object) self.window = object:Find("Window") end

function MissionBrief:OnEnable()
    Lobby.Write(self.window:Find("Title"), MissionTexts.Title())
    Lobby.Write(self.window:Find("Message"), MissionTexts.Advice())
    self:ShowEnemies(QXMissionDefine.Get(QXBattle.gameMode, QXBattle.missionId, QXBattle.diffcult).units)
end

function MissionBrief:ShowEnemies(units)
    local row, shown, isKnown = self.window:Find("Enemies"), 0, { [""] = true, None = true }
    for _, unit in ipairs(units:ToTable()) do
        if not isKnown[unit.name] then
            isKnown[unit.name] = true
            if #row.children == shown then Orrery.SceneObject.Instantiate(row.children[0], row) end
            local slot = row.children[shown]
            slot:SetActive(true)
            Lobby.Paint(slot:Find("Icon"), IconCacheManager.UnitIcon(unit.name))
            Lobby.Write(slot:Find("Name"), KestLocalization.GetCore("Unit", unit.name))
            shown = shown + 1
        end
    end
    for i = shown, #row.children - 1 do row.children[i]:SetActive(false) end
end
