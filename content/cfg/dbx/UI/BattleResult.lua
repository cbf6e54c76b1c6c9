-- The screens after a won and a lost battle. Until there is a lobby they lead to the next battle.
require("UI/MissionTexts")

local storyLength = 3

local function Enter(mission)
    local info = BattleEnterInfo()
    info.id, info.diffcult, info.mode = mission, 0, "Mission"
    QXLobbyMain.EnterBattle(info)
end

local function NewScreen()
    local screen = {}
    screen.__index = screen

    function screen.New(class) return setmetatable({}, class) end
    function screen:Awake(object) self.object = object end

    function screen:OnCall(message)
        if message.name == "Show" then
            self.object:SetActive(true)
            self:ShowMission()
        end
    end

    function screen:OnAgain() Enter(QXBattle.missionId) end
    function screen:OnNext() Enter(QXBattle.missionId % storyLength + 1) end
    return screen
end

QX2BattleWinUI = NewScreen()
QX2BattleLoseUI = NewScreen()

local missed = Color(0.45, 0.52, 0.62, 1)

function QX2BattleWinUI:ShowMission()
    MissionTexts.Show(self.object)
    for i = 0, 2 do
        local won, row = QX2BattleMain.resultQuest[i], self.object:Find("Quest" .. i)
        self.object:Find("Stars/Star" .. i):Find("Won"):SetActive(won)
        row:Find("Star"):SetActive(won)
        if not won then row:Find("Text"):Get(Orrery.Text).color = missed end
    end
end

function QX2BattleLoseUI:ShowMission() self.object:Find("Advice"):Get(Orrery.Text).text = MissionTexts.Advice() end
