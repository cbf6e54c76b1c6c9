-- Sends assembled ships as bosses, a wave at a time; the next one waits until the last has fallen.
-- Its line: Lua_MEPrefabUnit,name,count,offset,lane,interval,delay,waves,notice
MEPrefabUnit = {}
MEPrefabUnit.__index = MEPrefabUnit

local spacing = 300

function MEPrefabUnit.New(class) return setmetatable({ wave = 0, ships = {} }, class) end

function MEPrefabUnit:OnStart(mission, line)
    local fields = {}
    for field in line:gmatch("[^,]+") do fields[#fields + 1] = field end
    self.ship = DataGenericUnit(fields[2], mission.level, mission.star)
    self.count, self.offset, self.lane = tonumber(fields[3]), tonumber(fields[4]), tonumber(fields[5])
    self.interval, self.wait, self.waves = tonumber(fields[6]), tonumber(fields[7]), tonumber(fields[8])
    self.isAnnounced = fields[9] ~= "no"
end

function MEPrefabUnit:GetBossCount() return self.count * self.waves end

function MEPrefabUnit:OnUpdate()
    if self.wave >= self.waves or self:HasShips() then return end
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
    self.wave, self.wait = self.wave + 1, self.interval
    for index = 1, self.count do
        local x = self.offset + (index - (self.count + 1) / 2) * spacing
        self.ships[#self.ships + 1] = QX2BattleMain.instance:CreatePrefabUnit(1, self.ship, self.lane, x, 0)
    end
    QXAudioPlayer.PlayOneShot(QXAudio.BattleBossAttack, 1)
    if self.isAnnounced then KestMsgScrollManager.ShowSceneMsgWithKey("EventBoss") end
end
