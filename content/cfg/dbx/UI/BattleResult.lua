-- The screens after a won and a lost battle. Until there is a lobby they lead to the next battle.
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
            self:ShowStars()
        end
    end

    function screen:ShowStars() end
    function screen:OnAgain() Enter(QXBattle.missionId) end
    function screen:OnNext() Enter(QXBattle.missionId % storyLength + 1) end
    return screen
end

QX2BattleWinUI = NewScreen()
QX2BattleLoseUI = NewScreen()

function QX2BattleWinUI:ShowStars()
    for i = 0, 2 do self.object:Find("Stars/Star" .. i):Find("Won"):SetActive(QX2BattleMain.resultQuest[i]) end
end
