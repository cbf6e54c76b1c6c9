-- Sends assembled ships as bosses, a wave at a time; the next one waits until the last has fallen.
-- Its line: Lua_MEPrefabUnit,name,count,offset,lane,interval,delay,waves,notice
require("Battle/Sides")
require("Class")
require("MissionEvent/EventLine")

MEPrefabUnit = Class()

local spacing = 300

function MEPrefabUnit.New(class) return setmetatable({ wave = 0, ships = {} }, class) end

function MEPrefabUnit:OnStart(mission, line)
    self.order = EventLine.Read(line, { "name", "count", "offset", "lane", "interval", "delay", "waves", "notice" })
    self.ship = DataGenericUnit(self.order.name, mission.level, mission.star)
    self.wait = self.order.delay
end

function MEPrefabUnit:GetBossCount() return self.order.count * self.order.waves end

function MEPrefabUnit:OnUpdate()
    if self.wave >= self.order.waves or self:HasShips() then return end
    self.wait = self.wait - Orrery.Time.step
    if self.wait <= 0 then self:Send() end
end

function MEPrefabUnit:HasShips()
    for index = #self.ships, 1, -1 do
        local ship = self.ships[index]
        if not Alive(ship) or ship.isDie then table.remove(self.ships, index) end
    end
    return #self.ships > 0
end

function MEPrefabUnit:Send()
    local order = self.order
    self.wave = self.wave + 1
    self.wait = order.interval
    for index = 1, order.count do
        local x = order.offset + (index - (order.count + 1) / 2) * spacing
        table.insert(self.ships, QX2BattleMain.instance:CreatePrefabUnit(Sides.enemy, self.ship, order.lane, x, 0))
    end
    QXAudioPlayer.PlayOneShot(QXAudio.BattleBossAttack)
    if order.notice ~= "no" then KestMsgScrollManager.ShowSceneMsgWithKey("EventBoss") end
end
