-- The screens after a won and a lost battle.
require("UI/MissionTexts")

local storyLength = 3

local function Enter(mission)
    if QXLobbyMain.instance then return QX2BattleMain.instance:ReturnToLobby() end
    local info = BattleEnterInfo()
    info.id, info.diffcult, info.mode = mission, 0, "Mission"
    QXLobbyMain.EnterBattle(info)
end

local function NewScreen()
    local screen = {}
    screen.__index = screen

    function screen.New(class) return setmetatable({}, class) end
    function screen:Awake(object) self.object, self.window = object, object:Find("Window") end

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
    MissionTexts.Write(self.window:Find("Message"), MissionTexts.Title())
    MissionTexts.Show(self.window)
    for i = 0, 2 do
        local won, row = QX2BattleMain.resultQuest[i], self.window:Find("Quest" .. i)
        self.window:Find("Stars/Star" .. i .. "/Won"):SetActive(i < QX2BattleMain.resultStar)
        if not won then
            row:Find("Star"):Get(Orrery.Image).sprite = KestResourceManager.instance:LoadAsset_Sprite("GUI/Icon", "StarEmpty")
            row:Find("Text"):Get(Orrery.Text).color = missed
        end
    end
end

function QX2BattleLoseUI:ShowMission()
    local reason = QXBattle.gameTimer > QXBattle.gameTime and "TimeOut" or "BaseLost"
    MissionTexts.Write(self.window:Find("Message"), KestLocalization.GetUI("BattleResult", reason))
    MissionTexts.Write(self.window:Find("Advice"), MissionTexts.Advice())
end
