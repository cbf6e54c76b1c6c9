-- One assembled ship joins a side at its start line, steered by the AI class that the line names.
-- Its line: Lua_MEFlagship,player,name,lane,delay,ai
require("Battle/Sides")
require("Class")
require("MissionEvent/EventLine")

MEFlagship = Class()

function MEFlagship:OnStart(mission, line)
    self.order = EventLine.Read(line, { "player", "name", "lane", "delay", "ai" })
    self.isEnemy = self.order.player == Sides.enemy
    self.wait = self.order.delay
    self.level, self.star = mission.level, mission.star
end

function MEFlagship:GetBossCount() return self.isEnemy and 1 or 0 end

function MEFlagship:OnUpdate()
    if self.isSent or QXBattle.isGameStop then return end
    self.wait = self.wait - Orrery.Time.step
    if self.wait <= 0 then self:Send() end
end

function MEFlagship:Send()
    self.isSent = true
    local side, lane = self.order.player, self.order.lane
    local ship = UnitManager.CreatePrefabUnit(QXBattle.players[side], self.order.name, self.level, self.star, false)
    local y = self.isEnemy and QXBattle.battleStartPosY or -QXBattle.battleStartPosY
    ship.channel = lane
    ship:ResetPosition(Vector3(QXBattle.GetChannelPosX(lane), y, 0), self.isEnemy and 180 or 0)
    local ai = QXUnitAI.Create(ship, self.order.ai)
    ai:Init(QXBattle.GetBase(Sides.Other(side), lane), side, lane, nil)
    ai:PushCmd(QXUnitAI.InitStop, 0)
    ship:AppearEffect(function()
        ai:ClearCmd()
        ai:PushCmd(QXUnitAI.QXMove, 0)
        ai.isEntered = true
        ship:Valid()
    end)
    QXBattle.AddUnit(ship, ai)
end
