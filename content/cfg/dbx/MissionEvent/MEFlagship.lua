-- One assembled ship joins a side at its start line, steered by the AI class that the line names.
-- Its line: Lua_MEFlagship,player,name,lane,delay,ai
MEFlagship = {}
MEFlagship.__index = MEFlagship

local enemy = 1

function MEFlagship.New(class) return setmetatable({}, class) end

function MEFlagship:OnStart(mission, line)
    local fields = {}
    for field in line:gmatch("[^,]+") do fields[#fields + 1] = field end
    self.player, self.name, self.lane = tonumber(fields[2]), fields[3], tonumber(fields[4])
    self.wait, self.aiName = tonumber(fields[5]), fields[6]
    self.level, self.star = mission.level, mission.star
end

function MEFlagship:GetBossCount() return self.player == enemy and 1 or 0 end

function MEFlagship:OnUpdate()
    if self.isSent or QXBattle.isGameStop then return end
    self.wait = self.wait - Orrery.Time.step
    if self.wait <= 0 then self:Send() end
end

function MEFlagship:Send()
    self.isSent = true
    local ship = UnitManager.CreatePrefabUnit(QXBattle.players[self.player], self.name, self.level, self.star, false)
    local y = self.player == enemy and QXBattle.battleStartPosY or -QXBattle.battleStartPosY
    ship.channel = self.lane
    ship:ResetPosition(Vector3(QXBattle.GetChannelPosX(self.lane), y, 0), self.player == enemy and 180 or 0)
    local ai = QXUnitAI.Create(ship, self.aiName)
    ai:Init(QXBattle.GetBase(1 - self.player, self.lane), self.player, self.lane, nil)
    ai:PushCmd(QXUnitAI.InitStop, 0)
    ship:AppearEffect(function()
        ai:ClearCmd()
        ai:PushCmd(QXUnitAI.QXMove, 0)
        ai.isEntered = true
        ship:Valid()
    end)
    QXBattle.AddUnit(ship, ai)
end
