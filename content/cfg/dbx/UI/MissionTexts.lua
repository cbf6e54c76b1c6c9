-- What the player is told about the current mission: before it, in its pause and after it.
require("Class")

local function Text(kind, param) return KestLocalization.FormatType("QuestType", kind, param) end
local function Quest() return QXMissionDefine.Get(QXBattle.gameMode, QXBattle.missionId, QXBattle.diffcult).quest end
local function IsPirates() return QXBattle.gameMode == "Pirate" or (QXBattle.gameMode == "Mission" and QXBattle.missionId == 0) end

local function Stars()
    local quest = Quest()
    -- A mission with a boss is won by its end, not by that of the enemy's base.
    local first = quest.missionMode == "MEBoss" and quest.missionMode or tostring(quest.quest1)
    return {
        Text(first, quest.questParam1),
        Text(tostring(quest.quest2), quest.questParam2),
        Text(tostring(quest.quest3), quest.questParam3),
    }
end

local function Limit(kind, param)
    -- A time limit of 0 is none.
    if kind ~= "WinInTime" or param > 0 then return KestLocalization.FormatType("LoseQuestType", kind, param) end
end

MissionTexts = {}

function MissionTexts.IsStory() return QXBattle.gameMode == "Mission" and QXBattle.missionId > 0 end

function MissionTexts.Title()
    local mode, diffcult, id = QXBattle.gameMode, QXBattle.diffcult, QXBattle.missionId
    if IsPirates() then return QXUtils.GetGameModeText("Pirate", 0, 0) end
    if mode ~= "Mission" then return QXUtils.GetGameModeText(mode, diffcult, id) end
    local number = QXUtils.GetMissionIdDesc(diffcult, id, false):gsub("^ ", "")
    return KestLocalization.FormatUIType("MissionBrief", "Title", number, KestLocalization.GetScene("Mission", "M" .. id))
end

--- Writes what earns the three stars into the rows Quest0 to Quest2 below an object.
function MissionTexts.Show(object)
    for i, text in ipairs(Stars()) do Lobby.Write(object:Find("Quest" .. (i - 1) .. "/Text"), text) end
end

--- The name and the number of the limit that belongs to the goal.
function MissionTexts.FirstLimit()
    local quest = Quest()
    return tostring(quest.loseQuest1), quest.loseQuestParam1
end

--- What awaits the player in this mission, and how to meet it.
function MissionTexts.Advice()
    local mode = IsPirates() and "HelpPirate" or QXBattle.gameMode == "Endless" and "HelpEndless" or Quest().missionMode
    local advice = mode == "" and "" or KestLocalization.GetScene("Mission", mode)
    local own = QXUtils.GetMissionBrief(QXBattle.gameMode, QXBattle.missionId)
    return own == "" and advice or advice .. "\n" .. own
end

-- The rows that tell the goals, and what loses the battle. Only the story has stars to win.
MissionGoals = Class()

function MissionGoals:Awake(object) self.object = object end

function MissionGoals:OnEnable()
    MissionTexts.Show(self.object)
    local mark = MissionTexts.IsStory() and "Star" or "Check"
    Lobby.Paint(self.object:Find("Quest0/Star"), KestResourceManager.instance:LoadAsset_Sprite("GUI/Icon", mark))
    for i = 1, 2 do self.object:Find("Quest" .. i):SetActive(MissionTexts.IsStory()) end
    local quest = Quest()
    Lobby.Write(self.object:Find("Limit0/Text"), Limit(tostring(quest.loseQuest1), quest.loseQuestParam1))
    local second = Limit(tostring(quest.loseQuest2), quest.loseQuestParam2)
    self.object:Find("Limit1"):SetActive(second ~= nil)
    Lobby.Write(self.object:Find("Limit1/Text"), second or "")
end
